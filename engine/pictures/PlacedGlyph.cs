namespace Engine.Pictures;

/// <summary>A glyph and its distance from the text position, to the right and up, in font sizes.</summary>
public readonly record struct PlacedGlyph(ushort Glyph, float X = 0, float Y = 0);
