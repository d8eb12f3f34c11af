using Engine.Rendering;
using Engine.UI;

namespace Client.UI;

/// <summary>
/// Helps a raw image whose pictures are loaded with a delay. It ignores pictures that are no longer wanted, and
/// owns the downloaded picture that is shown.
/// </summary>
public sealed class RawImageSlot : Component
{
    private int m_Request;
    private Texture? m_Download;

    public static RawImageSlot Of(RawImage image) => image.Owner.GetOrAddComponent<RawImageSlot>();

    /// <summary>Starts a new request and returns its number. Pictures of earlier requests are then ignored.</summary>
    public int Ask() => ++m_Request;

    /// <summary>Shows a picture that a cache owns. Does nothing and returns false when a newer request was made.</summary>
    public bool Show(int request, Texture texture)
    {
        if (request != m_Request || !this.IsAlive() || GetComponent<RawImage>() is not { } image)
            return false;
        FreeDownload();
        image.Show(texture);
        return true;
    }

    /// <summary>Shows a downloaded picture and owns it from now on. When a newer request was made, the picture is destroyed.</summary>
    public void ShowDownload(int request, Texture texture)
    {
        if (!Show(request, texture))
        {
            texture.Destroy();
            return;
        }
        m_Download = texture;
        OweSomething();
    }

    public void Clear()
    {
        Ask();
        GetComponent<RawImage>()?.Hide();
        FreeDownload();
    }

    protected override void OnDestroyed() => FreeDownload();

    private void FreeDownload()
    {
        m_Download.OrNull()?.Destroy();
        m_Download = null;
    }
}
