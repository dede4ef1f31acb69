import { AcademicCap } from './AcademicCap';
import { ArrowClickIcon } from './ArrowClickIcon';
import { ArrowDown } from './ArrowDown';
import { ArrowUp } from './ArrowUp';
import { Back } from './Back';
import { Bag } from './Bag';
import { BagWithBackgroundCircle } from './BagWithBackgroundCircle';
import { Balance } from './Balance';
import { BarCode } from './BarCode';
import { BellIconDisabled } from './BellIconDisabled';
import { BellIconEnabled } from './BellIconEnabled';
import { Bookmark } from './Bookmark';
import { Calendar } from './Calendar';
import { CalendarCircle } from './CalendarCircle';
import { Camera } from './Camera';
import { Card } from './Card';
import { CardThin } from './CardThin';
import { Catalogs } from './Catalogs';
import { Check } from './Check';
import { Check2 } from './Check2';
import { CheckCircle } from './CheckCircle';
import { CheckCircle2 } from './CheckCircle2';
import { CheckWithBackground } from './CheckWithBackground';
import { ChevronLeft } from './ChevronLeft';
import { ChevronLeftDisabled } from './ChevronLeftDisabled';
import { ChevronRight } from './ChevronRight';
import { ChevronRightDisabled } from './ChevronRightDisabled';
import { ChevronUp } from './ChevronUp';
import { ChevronUp2 } from './ChevronUp2';
import { CircleAdd } from './CircleAdd';
import { CircleInfo } from './CircleInfo';
import { CirclePeso } from './CirclePeso';
import { CircleSubtract } from './CircleSubtract';
import { Clip } from './Clip';
import { Clock } from './Clock';
import { ClockWithBackground } from './ClockWithBackground';
import { Close } from './Close';
import { Close2 } from './Close2';
import { CogIcon } from './CogIcon';
import { CorvessaLogo } from './CorvessaLogo';
import { CorvessaTextLogo } from './CorvessaTextLogo';
import { CouponIcon } from './CouponIcon';
import { Credential } from './Credential';
import { Credentials } from './Credentials';
import { CredentialThin } from './CredentialThin';
import { Cube } from './Cube';
import { CubeCircle } from './CubeCircle';
import { Cursor } from './Cursor';
import { CursorClick } from './CursorClick';
import { CurvedArrowLeft } from './CurvedArrowLeft';
import { DigitalCatalog } from './DigitalCatalog';
import { Document } from './Document';
import { Download } from './Download';
import { DownloadTwoIcon } from './DownloadTwoIcon';
import type { Icon } from './drawing';
import { Email } from './Email';
import { Exclamation } from './Exclamation';
import { ExportIcon } from './ExportIcon';
import { Facebook } from './Facebook';
import { Filter } from './Filter';
import { FireHotIcon } from './FireHotIcon';
import { FireIcon } from './FireIcon';
import { Gift } from './Gift';
import { HeaderSale } from './HeaderSale';
import { HeartWithBackground } from './HeartWithBackground';
import { Home } from './Home';
import { HyperlinkIcon } from './HyperlinkIcon';
import { Info } from './Info';
import { InfoCircle } from './InfoCircle';
import { KeyboardIcon } from './KeyboardIcon';
import { Label } from './Label';
import { List } from './List';
import { Location } from './Location';
import { Logo } from './Logo';
import { Logout } from './Logout';
import { Megaphone } from './Megaphone';
import { Menu } from './Menu';
import { MercadoPago } from './MercadoPago';
import { Minus } from './Minus';
import { MobileWithBackground } from './MobileWithBackground';
import { MultiOrder } from './MultiOrder';
import { NewFeaturesIcon } from './NewFeaturesIcon';
import { Orders } from './Orders';
import { Pencil } from './Pencil';
import { People } from './People';
import { Percentage } from './Percentage';
import { PersonOutline } from './PersonOutline';
import { Peso } from './Peso';
import { PesoWithBackground } from './PesoWithBackground';
import { Phone } from './Phone';
import { PhoneIcon } from './PhoneIcon';
import { Pin } from './Pin';
import { PinV2 } from './PinV2';
import { PlayIcon } from './PlayIcon';
import { Plus } from './Plus';
import { PlusCircleIcon } from './PlusCircleIcon';
import { PrintedCatalog } from './PrintedCatalog';
import { Promotion } from './Promotion';
import { Question } from './Question';
import { QuestionMark } from './QuestionMark';
import { Refresh } from './Refresh';
import { RefreshWithBackground } from './RefreshWithBackground';
import { Returns } from './Returns';
import { ScanIcon } from './ScanIcon';
import { Search } from './Search';
import { Share } from './Share';
import { ShieldCheck } from './ShieldCheck';
import { Shipping } from './Shipping';
import { Shoe } from './Shoe';
import { ShoppingBag } from './ShoppingBag';
import { SmsIcon } from './SmsIcon';
import { Spotlight } from './Spotlight';
import { Start } from './Start';
import { Store } from './Store';
import { StoreLocation } from './StoreLocation';
import { StoreTabIcon } from './StoreTabIcon';
import { TableIcon } from './TableIcon';
import { TagWithBackground } from './TagWithBackground';
import { Trash } from './Trash';
import { Truck } from './Truck';
import { TruckThin } from './TruckThin';
import { TruckWithBackground } from './TruckWithBackground';
import { TShirt } from './TShirt';
import { User } from './User';
import { UserGroup } from './UserGroup';
import { UserProfileIcon } from './UserProfileIcon';
import { Whatsapp } from './Whatsapp';
import { XCircle } from './XCircle';
import { XCloseCircle } from './XCloseCircle';
import { XCloseCircleWithBackground } from './XCloseCircleWithBackground';
import { XCloseIcon } from './XCloseIcon';

/** Every icon by its name. It loads them all: a screen imports the icons that it draws, each from its own file. */
export const icons = {
  AcademicCap,
  ArrowDown,
  ArrowUp,
  Back,
  Bag,
  Bookmark,
  Calendar,
  CalendarCircle,
  Camera,
  Card,
  Catalogs,
  CheckCircle,
  CheckCircle2,
  CheckWithBackground,
  Check,
  Check2,
  ChevronLeftDisabled,
  ChevronLeft,
  ChevronRightDisabled,
  ChevronRight,
  ChevronUp,
  ChevronUp2,
  CircleAdd,
  CirclePeso,
  CircleSubtract,
  CircleInfo,
  Clip,
  ClockWithBackground,
  Clock,
  Close,
  Close2,
  Credential,
  Credentials,
  CubeCircle,
  Cube,
  CurvedArrowLeft,
  DigitalCatalog,
  Download,
  Exclamation,
  Facebook,
  Filter,
  HeartWithBackground,
  Home,
  Gift,
  Info,
  Label,
  List,
  Location,
  Logo,
  Logout,
  Megaphone,
  Menu,
  MercadoPago,
  Minus,
  MobileWithBackground,
  MultiOrder,
  People,
  Peso,
  PesoWithBackground,
  Phone,
  Pencil,
  Pin,
  PinV2,
  Plus,
  CorvessaLogo,
  PrintedCatalog,
  Promotion,
  QuestionMark,
  Question,
  RefreshWithBackground,
  Refresh,
  Search,
  Share,
  ShieldCheck,
  Shipping,
  Shoe,
  Start,
  StoreLocation,
  StoreTabIcon,
  Store,
  TagWithBackground,
  Trash,
  TruckWithBackground,
  Truck,
  TShirt,
  User,
  Whatsapp,
  XCircle,
  XCloseCircle,
  XCloseCircleWithBackground,
  BagWithBackgroundCircle,
  HeaderSale,
  CorvessaTextLogo,
  ScanIcon,
  BarCode,
  Percentage,
  TableIcon,
  Spotlight,
  Cursor,
  UserGroup,
  Orders,
  TruckThin,
  CredentialThin,
  CardThin,
  Balance,
  Returns,
  KeyboardIcon,
  CursorClick,
  DownloadTwoIcon,
  UserProfileIcon,
  CouponIcon,
  HyperlinkIcon,
  Email,
  ArrowClickIcon,
  SmsIcon,
  XCloseIcon,
  PlayIcon,
  PlusCircleIcon,
  Document,
  PhoneIcon,
  ExportIcon,
  FireIcon,
  NewFeaturesIcon,
  BellIconEnabled,
  BellIconDisabled,
  FireHotIcon,
  ShoppingBag,
  PersonOutline,
  InfoCircle,
  CogIcon,
} satisfies Record<string, Icon>;
