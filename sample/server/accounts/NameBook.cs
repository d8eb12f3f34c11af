namespace Sample.Server;

/// <summary>Invents names for new characters, and others for bots.</summary>
internal static class NameBook
{
    private static readonly string[] s_first = ["Ash", "Bram", "Cora", "Dale", "Elin", "Fern", "Gil", "Hana", "Ivo", "June", "Kai", "Lark"];
    private static readonly string[] s_firstOfBots = ["Mina", "Nell", "Otto", "Pia", "Quin", "Rowan", "Sol", "Tam", "Una", "Willo"];
    private static readonly string[] s_last = ["brook", "crest", "dew", "field", "glen", "heath", "lake", "moor", "reed", "stone", "vale", "wood"];

    public static string TakeForBot() => Pick(s_firstOfBots) + Pick(s_last);

    /// <summary>Returns random free names without repetition. There are fewer if almost all are taken.</summary>
    public static IEnumerable<string> Take(int count, Func<string, bool> isFree)
        => s_first.SelectMany(_ => s_last, (first, last) => first + last).Shuffle().Where(isFree).Take(count);

    private static string Pick(string[] parts) => parts[Random.Shared.Next(parts.Length)];
}
