/*
 * Installs the game through a separate process, harms each installed file in the two data folders,
 * and then expects the client to reach the login all the same. BeforeStart does the damage, and
 * Steps checks the install's exit code first.
 */
using System.Collections;
using System.Diagnostics;
using Client.Resource;
using Engine.Device;

namespace Watched.Update;

/// <summary>An earlier start has installed the game; since then its scripts and tables were cut, zeroed or filled with noise. It still reaches the login.</summary>
public sealed class DamagedInstallScene : ClientScene
{
    private int _installResult;

    protected override void BeforeStart()
    {
        string program = Path.Combine(AppContext.BaseDirectory, "Scenes.dll");
        using var install = Process.Start("dotnet", [program, "update", Folders.Package, Folders.Persistent, Product.Version]);
        install.WaitForExit();
        _installResult = install.ExitCode;

        string[] folders = [ResourcePath.persistentConfDataBundlePath, ResourcePath.persistentOperConfDataPath];
        // The length of a file's name picks its harm, so each file is harmed alike in every run: a
        // name of five letters gives 5 % 3 = 2, noise.
        foreach (string file in folders.SelectMany(folder => Directory.GetFiles(folder, "*", SearchOption.AllDirectories)))
            File.WriteAllBytes(file, Harm(File.ReadAllBytes(file), kind: Path.GetFileName(file).Length % 3));
    }

    protected override IEnumerator Steps()
    {
        Watch.Check(_installResult == 0, "the first start should install the game");
        Watch.ExpectError("filelist.txt");
        Watch.ExpectError("InvalidDataException");
        yield return ReachLogin();
    }

    private static byte[] Harm(byte[] content, int kind)
    {
        // Kind 0 keeps the first half, 1 leaves zeros of the same length.
        byte[] harmed = kind == 0 ? content[..(content.Length / 2)] : new byte[content.Length];
        if (kind == 2)
            new Random(1).NextBytes(harmed);
        return harmed;
    }
}
