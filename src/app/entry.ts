import './firstRequests';
import './start';
