namespace Tools.Builder.Text;

/// <summary>A mistake in an authored file, with the place where it stands.</summary>
public sealed class SourceException(string file, int line, string what) : Exception($"{file}({line}): {what}");
