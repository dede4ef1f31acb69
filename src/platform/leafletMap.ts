import { DivIcon, type LatLngExpression, Map as LeafletMap, Marker, TileLayer } from 'leaflet';
import 'leaflet/dist/leaflet.css';
import { addStyles } from './browserStyles';

interface MapOptions {
  tilesUrl: string;
  canZoom: boolean;
  canMove: boolean;
}

const ZOOM = 16;

export const drawMap = (
  place: HTMLElement,
  center: LatLngExpression,
  { tilesUrl, canZoom, canMove }: MapOptions,
) => {
  addStyles('.map-marker > * { position: absolute; bottom: 0; translate: -50% }');
  const map = new LeafletMap(place, {
    center,
    zoom: ZOOM,
    attributionControl: false,
    zoomControl: canZoom,
    scrollWheelZoom: canZoom,
    doubleClickZoom: canZoom,
    touchZoom: canZoom,
    boxZoom: canZoom,
    dragging: canMove,
    keyboard: canMove,
  });
  new TileLayer(tilesUrl).addTo(map);
  return {
    moveTo: (next: LatLngExpression) => void map.setView(next, map.getZoom(), { animate: false }),
    /** The marker's foot stands on the position. */
    mark: (position: LatLngExpression, html: HTMLElement) => {
      const icon = new DivIcon({ html, className: 'map-marker', iconSize: [0, 0] });
      const marker = new Marker(position, { icon, interactive: false, keyboard: false }).addTo(map);
      return () => void marker.remove();
    },
    remove: () => void map.remove(),
  };
};

export type DrawnMap = ReturnType<typeof drawMap>;
