namespace Engine.UI;

/// <summary>How a control shows its state. With swapped sprites, those states are tinted that have none.</summary>
public enum ControlTransition { None, Tint, SwapSprite }

public enum ControlState { Normal, Highlighted, Pressed, Selected, Disabled }
