namespace Tools.Builder.Text;

/// <summary>A mistake in an authored file, with the file and line.</summary>
public sealed class SourceException(string file, int line, string what) : Exception($"{file}({line}): {what}");
