namespace Engine.Window;

/// <summary>How the device is held. Scripts use these numbers.</summary>
public enum ScreenOrientation { Portrait = 1, PortraitUpsideDown, LandscapeLeft, LandscapeRight }
