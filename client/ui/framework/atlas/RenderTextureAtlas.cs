using System.Numerics;
using Engine.Rendering;

namespace Solen.Common.IconAtlas;

/// <summary>Calls back with the texture of an icon, perhaps several times, with true for the last one.</summary>
public delegate void CustomLoaderDelegate(string path, CustomLoaderCallback callback);

public delegate void CustomLoaderCallback(Texture? t, bool isFinal);

/// <summary>
/// A texture with slots of equal size, into which icons are drawn when they are needed. An icon that isn't used
/// any more stays until its slot is needed.
/// </summary>
public sealed class RenderTextureAtlas
{
    private static Texture2D? s_ClearedTexture;

    private readonly Vector2 m_Size;
    private readonly Vector2 m_IconSize;
    private readonly float m_Padding;
    private readonly RenderTexture m_RenderTexture;
    private readonly Material m_BlitMat = new(ShaderNameConsts.UI_IconAtlas);
    private readonly CustomLoaderDelegate? m_CustomLoaderDelegate;

    private readonly Dictionary<string, IconUsageData> m_UsingDatas = [];
    private readonly Dictionary<string, IconUsageData> m_UnusedDatas = [];

    /// <summary>Slots whose icons were lost together with the graphics device.</summary>
    private readonly Stack<Rect> m_ClearedSlots = new();

    private readonly Dictionary<string, Material> m_Materials = [];
    private Material? m_DefMaterial;

    /// <summary>The lower left corner of the next slot that was never used, in pixels; null when there is none.</summary>
    private Vector2? m_Next;

    public RenderTextureAtlas(int atlasWidth, int atlasHeight, RenderFormat format, int iconWidth, int iconHeight, int padding, CustomLoaderDelegate? loader)
    {
        m_Size = new Vector2(atlasWidth, atlasHeight);
        m_IconSize = new Vector2(iconWidth, iconHeight);
        m_Padding = padding;
        m_Next = new Vector2(padding);
        m_CustomLoaderDelegate = loader;
        m_RenderTexture = new RenderTexture(atlasWidth, atlasHeight, format: format, name: "RenderTextureAtlas");
        Create();
        AtlasChecker.Register(this);
    }

    public static Texture2D clearedTexture => s_ClearedTexture.IsAlive() ? s_ClearedTexture : s_ClearedTexture = new Texture2D(2, 2, name: "cleared");

    public Texture GetTexture() => m_RenderTexture;

    public Material GetDefaultMaterial() => m_DefMaterial ??= new Material(ShaderNameConsts.UI_DefaultShader) { MainTexture = m_RenderTexture };

    public bool AddMaterialKey(string key, Shader? shader) => !string.IsNullOrEmpty(key) && !m_Materials.ContainsKey(key) && m_Materials.TryAdd(key, new Material(shader));

    /// <summary>Finds or draws an icon. If this returns true, the caller must call <see cref="ReleaseIcon"/> later.</summary>
    /// <param name="iconPath">The path of the icon.</param>
    /// <param name="matKey">The key of a material. If it is given, the material has the texture, and <paramref name="tex"/> is null.</param>
    /// <param name="tex">The texture of the atlas.</param>
    /// <param name="uv">The icon's part of the texture, from 0 to 1.</param>
    public bool GetIconRes(string? iconPath, string? matKey, out Texture? tex, out Rect uv)
    {
        (tex, uv) = (null, default);
        if (string.IsNullOrEmpty(iconPath))
            return false;
        if (m_UsingDatas.TryGetValue(iconPath, out var icon))
            icon.Retain();
        else if (m_UnusedDatas.Remove(iconPath, out var old))
            icon = Take(iconPath, old.isImageSet, Recycle(old));
        else if (FindSlot() is { } slot)
            icon = Take(iconPath, isImageSet: false, slot);
        else
            return false;

        uv = icon.uv;
        if (string.IsNullOrEmpty(matKey))
            tex = m_RenderTexture;
        return true;
    }

    /// <summary>Removes a user of the icon. Returns false if the icon isn't in use.</summary>
    public bool ReleaseIcon(string? iconPath)
    {
        if (string.IsNullOrEmpty(iconPath) || !m_UsingDatas.TryGetValue(iconPath, out var icon))
            return false;
        if (!icon.Release())
            return true;
        m_UsingDatas.Remove(iconPath);
        m_UnusedDatas.Add(iconPath, icon);
        return true;
    }

    /// <summary>Draws all icons again if the graphics device has lost the texture.</summary>
    public void CheckRenderTexture()
    {
        if (m_RenderTexture.IsOnDevice)
            return;
        Create();
        foreach (var icon in m_UnusedDatas.Values)
            m_ClearedSlots.Push(Recycle(icon));
        m_UnusedDatas.Clear();
        foreach (var icon in m_UsingDatas.Values.ToArray())
        {
            icon.isImageSet = false;
            Load(icon);
        }
    }

    public void OnUpdate() => CheckRenderTexture();

    public void Dispose()
    {
        AtlasChecker.UnRegister(this);
        m_RenderTexture.Destroy();
        m_BlitMat.Destroy();
        m_DefMaterial?.Destroy();
        foreach (var material in m_Materials.Values)
            material.Destroy();
        m_Materials.Clear();
        m_UsingDatas.Clear();
        m_UnusedDatas.Clear();
        m_ClearedSlots.Clear();
    }

    private void Create()
    {
        m_RenderTexture.Create();
        Draw(clearedTexture, new Rect(0, 0, 1, 1));
    }

    private IconUsageData Take(string path, bool isImageSet, Rect slot)
    {
        var icon = m_UsingDatas[path] = IconUsageData.create(path, slot);
        icon.Retain();
        icon.isImageSet = isImageSet;
        if (!isImageSet)
        {
            Draw(clearedTexture, slot);
            Load(icon);
        }
        return icon;
    }

    /// <summary>Puts the record back into the pool and returns its slot.</summary>
    private static Rect Recycle(IconUsageData icon)
    {
        IconUsageData.cache(icon);
        return icon.uv;
    }

    /// <summary>Chooses a slot: a cleared one, otherwise a new one, otherwise that of an icon that isn't used any more.</summary>
    private Rect? FindSlot()
    {
        if (m_ClearedSlots.TryPop(out var cleared))
            return cleared;
        if (m_Next is { } place)
        {
            m_Next = After(place);
            return new Rect(place / m_Size, m_IconSize / m_Size);
        }
        foreach (var (path, unused) in m_UnusedDatas)
        {
            m_UnusedDatas.Remove(path);
            return Recycle(unused);
        }
        return null;
    }

    /// <summary>Row by row from below.</summary>
    private Vector2? After(Vector2 place)
    {
        var step = m_IconSize + new Vector2(m_Padding);
        place.X += step.X;
        if (place.X + step.X <= m_Size.X)
            return place;
        place = new Vector2(m_Padding, place.Y + step.Y);
        return place.Y + step.Y <= m_Size.Y ? place : null;
    }

    private void Load(IconUsageData icon)
    {
        var (path, loadKey) = (icon.path, icon.loadKey);
        m_CustomLoaderDelegate?.Invoke(path, (texture, isFinal) => BlitTexture(path, loadKey, isFinal, texture));
    }

    private void BlitTexture(string path, int loadKey, bool isFinal, Texture? texture)
    {
        var icon = m_UsingDatas.GetValueOrDefault(path) ?? m_UnusedDatas.GetValueOrDefault(path);
        if (!texture.IsAlive() || !m_RenderTexture.IsAlive() || icon == null || icon.loadKey != loadKey || icon.isImageSet)
            return;
        Draw(texture, icon.uv);
        icon.isImageSet = isFinal;
    }

    private void Draw(Texture texture, Rect slot)
    {
        m_BlitMat.SetVector("_DrawRect", new Vector4(slot.Min, slot.XMax, slot.YMax));
        Drawing.Copy(texture, m_RenderTexture, m_BlitMat);
    }
}
