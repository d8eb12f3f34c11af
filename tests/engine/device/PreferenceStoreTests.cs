/*
 * Checks that PreferenceStore keeps values across instances, merges the changes of several stores
 * on one file, and recovers from damaged files. A new store on the same path stands in for a
 * restarted or second program. Every test has its own temporary folder, so the only state shared
 * is the file a test hands to its stores.
 */
using Engine.Device;

namespace Tests;

public sealed class PreferenceStoreTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("preferences").FullName;

    /// <summary>
    /// The folder "sub" does not exist at first, so Save has to create it. Within this class the
    /// property hides System.IO.File, which is why that is written out in full.
    /// </summary>
    private string File => Path.Combine(_folder, "sub", "preferences.json");

    public void Dispose() => Directory.Delete(_folder, true);

    [Fact]
    public void ValuesComeBackAsTheyWere()
    {
        var store = new PreferenceStore(File);
        store.Write("number", int.MinValue);
        store.Write("float", 1f);
        store.Write("third", 1 / 3f);
        // JSON has no number for infinity, so the store needs a form of its own for it.
        store.Write("endless", float.PositiveInfinity);
        store.Write("text", "文\n\"x\"");
        store.Write("empty", "");
        store.Write("gone", 1);
        store.Remove("gone");
        Assert.True(store.Save());

        var again = new PreferenceStore(File);
        Assert.Equal(int.MinValue, again.Read("number", 0));
        Assert.Equal(1f, again.Read("float", 0f));
        Assert.Equal(1 / 3f, again.Read("third", 0f));
        Assert.Equal(float.PositiveInfinity, again.Read("endless", 0f));
        Assert.Equal("文\n\"x\"", again.Read("text", "fallback"));
        Assert.Equal("", again.Read("empty", "fallback"));
        Assert.Equal(7, again.Read("gone", 7));
        // Stored as a float, so a read as int gives the fallback, although the value is a whole
        // number.
        Assert.Equal(7, again.Read("float", 7));
        Assert.True(again.Has("float"));
        Assert.False(again.Has("gone"));
    }

    [Fact]
    public void ProgramsThatShareTheFileKeepEachOthersChanges()
    {
        var one = new PreferenceStore(File);
        one.Write("changed", 1);
        one.Write("gone", 1);
        one.Save();
        var other = new PreferenceStore(File);
        Assert.True(other.Has("gone"));

        one.Write("changed", 2);
        one.Remove("gone");
        one.Save();
        // This store still remembers "changed" as 1 and "gone" as present. Its save may write only
        // its own change, or it would undo those of the other store.
        other.Write("added", 3);
        other.Save();
        // Only a store that saves or renews sees what others wrote; without this call "added"
        // would be missing here.
        one.Renew();
        foreach (var store in new[] { one, other, new PreferenceStore(File) })
            Assert.Equal((2, 3, false), (store.Read("changed", 0), store.Read("added", 0), store.Has("gone")));
    }

    [Fact]
    public void ATextThatIsNullInTheFileCanBeWritten()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(File)!);
        System.IO.File.WriteAllText(File, """{ "ints": { "number": 1 }, "floats": {}, "texts": { "name": null } }""");
        var store = new PreferenceStore(File);
        // A null text counts as absent, and the rest of the file stays readable.
        Assert.Equal((false, 1), (store.Has("name"), store.Read("number", 0)));
        store.Write("name", "Lark");
        Assert.Equal("Lark", store.Read("name", ""));
    }

    [Fact]
    public void ProgramsThatSaveAtTheSameMomentLoseNothing()
    {
        const int Saves = 100;
        // Three stores save to one file in parallel. Each save must take in what the others wrote
        // since, or their keys vanish.
        Parallel.For(0, 3, program =>
        {
            var store = new PreferenceStore(File);
            for (int i = 0; i < Saves; i++)
            {
                store.Write($"{program}-{i}", i);
                Assert.True(store.Save());
            }
        });

        var all = new PreferenceStore(File);
        // Rebuilds the keys from one number: 234 becomes "2-34", the program 2 and its value 34.
        Assert.All(Enumerable.Range(0, 3 * Saves), number => Assert.True(all.Has($"{number / Saves}-{number % Saves}")));
    }

    /// <summary>Every state in which a kill or a full disk can leave the files must give one of the two last saves.</summary>
    [Theory]
    [InlineData(2, "new file half written")]
    [InlineData(1, "newest file empty")]
    [InlineData(2, "copy half written")]
    [InlineData(1, "newest file of another form")]
    public void AKillDuringASaveLosesAtMostThatSave(int expected, string state)
    {
        ExpectError("reading preferences");
        var store = new PreferenceStore(File);
        // Two saves, so the file holds 2 while the copy beside it holds 1, the value expected
        // where the newest file is unusable.
        for (int value = 1; value <= 2; value++)
        {
            store.Write("value", value);
            store.Save();
        }
        byte[] good = System.IO.File.ReadAllBytes(File);
        switch (state)
        {
            case "new file half written":
                System.IO.File.WriteAllBytes(File + ".new", good[..(good.Length / 2)]);
                break;
            case "newest file of another form":
                // Valid JSON without the expected sections must be treated as damaged, not as an
                // empty store.
                System.IO.File.WriteAllText(File, "{}");
                break;
            case "newest file empty":
                System.IO.File.WriteAllBytes(File, []);
                break;
            default:
                System.IO.File.WriteAllBytes(File + ".old", good[..(good.Length / 2)]);
                break;
        }

        var again = new PreferenceStore(File);
        Assert.Equal(expected, again.Read("value", 0));
        // Recovery must leave a store that can save again over the damaged files.
        again.Write("value", 3);
        Assert.True(again.Save());
        Assert.Equal(3, new PreferenceStore(File).Read("value", 0));
    }
}
