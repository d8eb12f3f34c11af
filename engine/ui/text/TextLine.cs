namespace Engine.UI;

/// <summary>The position and size of a line. StartIndex is an index into the source text, including its markup.</summary>
public readonly record struct TextLine(int StartIndex, float Top, float Height, float Width);
