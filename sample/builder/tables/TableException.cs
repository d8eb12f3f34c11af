namespace Sample.Builder.Tables;

/// <summary>A mistake in an authored table, with the place where it stands.</summary>
public sealed class TableException(string file, int line, string what) : Exception($"{file}({line}): {what}");
