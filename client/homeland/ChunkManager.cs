/*
 * Keeps one shared instance, made on the first access to instance and held in a static field.
 * Scene entry, frame updates and homeland objects are passed to it, but these calls change no
 * state.
 */
using System.Numerics;
using PBProto;

namespace Client.Homeland;

/// <summary>The homeland's world of blocks.</summary>
[Pending("homeland")]
public sealed partial class ChunkManager
{
    private static ChunkManager? s_Instance;

    public static ChunkManager instance => s_Instance ??= new ChunkManager();

    public bool IsLoading() => false;

    public void OnEnterScene(bool hasChunk) { }

    public void OnUpdate(Vector3 pos) { }

    public void AddHomelandObject(PBEntityData record) { }

    public void RemoveHomelandObject(int id) { }

    public void RemoveAllHomelandObject() { }

    public void CheckChunkObjectGuide() { }

    public void ReturnLogin() { }
}
