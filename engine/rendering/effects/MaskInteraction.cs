namespace Engine.Rendering;

/// <summary>Whether particles below a canvas keep inside the nearest rectangle mask above them. Numbers are fixed by content; "outside" shows them everywhere.</summary>
public enum MaskInteraction { None = 0, Inside = 1, Outside = 2 }
