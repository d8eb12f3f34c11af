namespace Sample.Server;

/// <summary>Makes up names for new roles.</summary>
internal sealed class NameBook
{
    private static readonly string[] s_first = ["Ash", "Bram", "Cora", "Dale", "Elin", "Fern", "Gil", "Hana", "Ivo", "June", "Kai", "Lark"];
    private static readonly string[] s_last = ["brook", "crest", "dew", "field", "glen", "heath", "lake", "moor", "reed", "stone", "vale", "wood"];

    public IEnumerable<string> Take(int count)
    {
        for (int i = 0; i < count; i++)
            yield return Pick(s_first) + Pick(s_last);
    }

    private static string Pick(string[] parts) => parts[Random.Shared.Next(parts.Length)];
}
