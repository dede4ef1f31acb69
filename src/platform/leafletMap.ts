import { type LatLngExpression, Map as LeafletMap, TileLayer } from 'leaflet';
import 'leaflet/dist/leaflet.css';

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
    remove: () => void map.remove(),
  };
};

export type DrawnMap = ReturnType<typeof drawMap>;
