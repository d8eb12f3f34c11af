namespace Engine.Rendering;

/// <summary>Whether particles below a canvas keep inside or outside the nearest rectangle mask above them. Numbers are fixed by content.</summary>
public enum MaskInteraction { None = 0, Inside = 1, Outside = 2 }
