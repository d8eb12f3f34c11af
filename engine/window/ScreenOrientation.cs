namespace Engine.Window;

/// <summary>Which way up the device is held. Scripts know the numbers.</summary>
public enum ScreenOrientation { Portrait = 1, PortraitUpsideDown, LandscapeLeft, LandscapeRight }
