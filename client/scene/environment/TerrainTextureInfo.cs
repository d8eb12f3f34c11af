using Engine.Rendering;

namespace Client.Scene;

/// <summary>Returns the kind of ground at a position of a terrain.</summary>
public sealed class TerrainTextureInfo : SceneSingleton<TerrainTextureInfo>
{
    [Authored] public int m_TerrainSize = 128;

    /// <summary>Only the size of this texture is used, not its content.</summary>
    [Authored] public Texture2D? m_ControlTexture;
    [Authored] public string m_Control_R = "";
    [Authored] public string m_Control_G = "";
    [Authored] public string m_Control_B = "";
    [Authored] public string m_Control_A = "";

    /// <summary>The kind of ground for each pixel of the texture, from 1 for red to 4 for alpha. Each row has the same x.</summary>
    [Authored] public byte[]? m_TerrainLayers;

    public static string GetTagByPos(float x, float z) => instance?.TagAt(x, z) ?? "";

    private string TagAt(float x, float z)
    {
        if (!m_ControlTexture.IsAlive() || m_TerrainSize <= 0 || m_TerrainLayers == null)
            return "";
        float texelsPerMetre = m_ControlTexture.Height / (float)m_TerrainSize;
        int index = (int)(texelsPerMetre * z) + m_ControlTexture.Width * (int)(texelsPerMetre * x);
        if ((uint)index >= (uint)m_TerrainLayers.Length)
            return "";
        return m_TerrainLayers[index] switch { 1 => m_Control_R, 2 => m_Control_G, 3 => m_Control_B, 4 => m_Control_A, _ => "" };
    }
}
