using System.Numerics;
using Engine.Rendering;

namespace Client.Scene;

/// <summary>
/// Sets the light map that the shaders use for all grass. If several components have one, that of <see cref="GrassSetLight"/> is used first, then that of the
/// terrain, then that of a grass field. Only enabled components count.
/// </summary>
internal static class GrassLight
{
    public enum ESource { Field, Terrain, Plain }

    private static readonly List<(Component Owner, ESource Source, Texture? Map, Vector4 ScaleOffset, Vector2 TerrainSize)> s_Maps = [];

    public static void Add(Component owner, ESource source, Texture? map, Vector4 scaleOffset = default, Vector2 terrainSize = default)
    {
        s_Maps.Add((owner, source, map, scaleOffset, terrainSize));
        Send();
    }

    public static void Remove(Component owner)
    {
        s_Maps.RemoveAll(entry => entry.Owner == owner);
        Send();
    }

    private static void Send()
    {
        var sorted = s_Maps.OrderBy(static entry => entry.Source);
        Shader.Globals.SetTexture("_Grass_LightMap", sorted.LastOrDefault().Map.OrNull() ?? Texture2D.White);
        var (_, _, _, scaleOffset, terrainSize) = sorted.LastOrDefault(static entry => entry.Source != ESource.Plain);
        Shader.Globals.SetVector("_Grass_LightmapScaleOffset", scaleOffset);
        Shader.Globals.SetFloat("_Grass_TerrainWidth", terrainSize.X);
        Shader.Globals.SetFloat("_Grass_TerrainLength", terrainSize.Y);
    }
}
