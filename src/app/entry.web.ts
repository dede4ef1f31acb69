import './firstRequests';

// The page has begun to load it, too.
void import('./start');
