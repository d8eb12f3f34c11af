using Engine.Rendering;
using Engine.UI;
using Solen.Common.IconAtlas;

namespace Client.UI;

/// <summary>An icon that is drawn from the shared atlas of its group. It occupies a place in the atlas only while it is shown.</summary>
public class UIRenderTextureAtlasIcon : Component
{
    public const string CommonGroup = "common";

    /// <summary>Returns the atlas of a group.</summary>
    public static Func<string?, RenderTextureAtlas?>? s_OnLoadRenderTexAtlasEvent;

    [Authored] private string m_LastIcon = "";
    [Authored] private string m_AtlasGroup = CommonGroup;

    private bool m_IconLoaded;
    private RenderTextureAtlas? m_RenderTextureAtlas;
    private RawImage? m_RawImage;

    public string CurrentIconName => m_LastIcon;

    public RenderTextureAtlas? atlas => m_RenderTextureAtlas ??= s_OnLoadRenderTexAtlasEvent?.Invoke(m_AtlasGroup);

    public string atlasGroup
    {
        get => m_AtlasGroup;
        set
        {
            if (value == m_AtlasGroup)
                return;
            Release();
            (m_AtlasGroup, m_RenderTextureAtlas) = (value, null);
            SetIcon(m_LastIcon);
        }
    }

    private RawImage? rawImage => m_RawImage.IsAlive() ? m_RawImage : m_RawImage = GetComponent<RawImage>();

    public void SetIcon(string? iconStr)
    {
        ShowNothing();
        if (atlas == null)
            return;
        Release();
        m_LastIcon = iconStr ?? "";
        if (IsActiveAndEnabled && m_LastIcon.Length > 0)
            Take();
    }

    /// <summary>Loads an icon into the atlas before it is shown, so that it appears without delay.</summary>
    public void Prepare(string? iconStr)
    {
        if (atlas is { } found && found.GetIconRes(iconStr, null, out _, out _))
            found.ReleaseIcon(iconStr);
    }

    /// <summary>Removes a special material; the icon stays.</summary>
    public void ClearIcon() => rawImage?.Material = null;

    public void SetRaycastTarget(bool flag) => rawImage?.RaycastTarget = flag;

    public void SetAlpha(float alpha) => rawImage?.Color = rawImage.Color.WithAlpha(alpha);

    public void SetColor(float r, float g, float b, float a) => rawImage?.Color = new Color(r, g, b, a);

    protected override void OnEnabled()
    {
        if (m_LastIcon.Length > 0)
            SetIcon(m_LastIcon);
    }

    protected override void OnDisabled()
    {
        if (ApplicationSetting.is_playing)
            Release();
    }

    private void Take()
    {
        if (atlas is not { } found)
            return;
        m_IconLoaded = found.GetIconRes(m_LastIcon, null, out var texture, out var uv);
        if (m_IconLoaded)
            Show(texture, uv);
    }

    private void Release()
    {
        if (!m_IconLoaded)
            return;
        m_IconLoaded = false;
        try
        {
            m_RenderTextureAtlas?.ReleaseIcon(m_LastIcon);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"releasing the icon {m_LastIcon}");
        }
    }

    /// <summary>Shows an empty part of the atlas, because an image without a texture would be a white square.</summary>
    private void ShowNothing() => Show(atlas?.GetTexture() ?? RenderTextureAtlas.clearedTexture, default);

    private void Show(Texture? texture, Rect uv)
    {
        if (rawImage is { } image)
            (image.Texture, image.UvRect) = (texture, uv);
    }
}
