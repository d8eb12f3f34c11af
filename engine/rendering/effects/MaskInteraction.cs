namespace Engine.Rendering;

/// <summary>
/// Whether particles below a canvas are drawn everywhere, only inside or only outside the nearest mask above them. Content stores these numbers.
/// </summary>
public enum MaskInteraction { None = 0, Inside = 1, Outside = 2 }
