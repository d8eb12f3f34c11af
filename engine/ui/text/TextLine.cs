namespace Engine.UI;

/// <summary>One line as it was laid out. The start is an index into the source text, markup included.</summary>
public readonly record struct TextLine(int StartIndex, float Top, float Height, float Width);
