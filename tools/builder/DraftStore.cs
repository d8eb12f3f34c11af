using Engine.Assets;

namespace Tools.Builder;

/// <summary>
/// A folder for what has been made and isn't in the package yet. Bundles are only written after all content makers have run, because they can refer
/// to each other's assets. When these become too much for the memory, all that are finished move here.
/// </summary>
internal sealed class DraftStore(string folder) : IDisposable
{
    private const long MostInMemory = 256 << 20;

    private readonly List<BundleWriter> _bundles = [];
    private FileStream? _assets;
    private long _limit = MostInMemory;
    private int _files;

    public BundleWriter AddBundle(string name)
    {
        _assets ??= new FileStream(NewPath(), FileMode.Create, FileAccess.ReadWrite);
        _bundles.Add(new BundleWriter(name) { Store = _assets, Adding = MakeRoom });
        return _bundles[^1];
    }

    /// <summary>Returns the path for a new file.</summary>
    public string NewPath()
    {
        Directory.CreateDirectory(folder);
        return Path.Combine(folder, $"{++_files}");
    }

    /// <summary>Also deletes what a build has left that was killed.</summary>
    public void Dispose()
    {
        _assets?.Dispose();
        if (Directory.Exists(folder))
            Directory.Delete(folder, recursive: true);
    }

    private void MakeRoom()
    {
        if (GC.GetTotalMemory(forceFullCollection: false) < _limit)
            return;
        BundleWriter.MakeRoom(_bundles);

        // What is still there may stay for long, and would be written in vain each time.
        _limit = Math.Max(MostInMemory, 2 * GC.GetTotalMemory(forceFullCollection: false));
    }
}
