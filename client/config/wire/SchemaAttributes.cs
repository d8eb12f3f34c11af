namespace Client.Config;

/// <summary>The bracketed notes behind a line of a schema file, such as [xml=title].</summary>
public readonly struct SchemaAttributes(string? text)
{
    public bool IsEmpty => text is null;

    public bool Has(string name) => text is not null && (text.Contains($"[{name}]") || text.Contains($"[{name}="));

    /// <summary>The value of the first note of that name.</summary>
    public string? this[string name] => All(name).FirstOrDefault();

    public IEnumerable<string> All(string name)
    {
        string opening = $"[{name}=";
        for (int at = text?.IndexOf(opening, StringComparison.Ordinal) ?? -1; at >= 0;)
        {
            int start = at + opening.Length;
            int end = text!.IndexOf(']', start);
            yield return text[start..end];
            at = text.IndexOf(opening, end, StringComparison.Ordinal);
        }
    }
}
