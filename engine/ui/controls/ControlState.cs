namespace Engine.UI;

/// <summary>How a control shows its state. With SwapSprite, states without a picture of their own are tinted.</summary>
public enum ControlTransition { None, Tint, SwapSprite }

public enum ControlState { Normal, Highlighted, Pressed, Selected, Disabled }
