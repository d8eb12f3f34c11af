namespace Sample.Server;

/// <summary>Makes up names: for new roles, and others for those who only fill the places.</summary>
internal static class NameBook
{
    private static readonly string[] s_first = ["Ash", "Bram", "Cora", "Dale", "Elin", "Fern", "Gil", "Hana", "Ivo", "June", "Kai", "Lark"];
    private static readonly string[] s_firstOfBots = ["Mina", "Nell", "Otto", "Pia", "Quin", "Rowan", "Sol", "Tam", "Una", "Willo"];
    private static readonly string[] s_last = ["brook", "crest", "dew", "field", "glen", "heath", "lake", "moor", "reed", "stone", "vale", "wood"];

    public static string TakeForBot() => Pick(s_firstOfBots) + Pick(s_last);

    /// <summary>Looks for free names, but not for ever.</summary>
    public static IEnumerable<string> Take(int count, Predicate<string> isFree)
    {
        const int Tries = 20;
        for (int i = 0; i < count; i++)
        {
            string name = Pick(s_first) + Pick(s_last);
            for (int again = 1; again < Tries && !isFree(name); again++)
                name = Pick(s_first) + Pick(s_last);
            yield return name;
        }
    }

    private static string Pick(string[] parts) => parts[Random.Shared.Next(parts.Length)];
}
