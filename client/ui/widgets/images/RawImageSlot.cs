using Engine.Rendering;
using Engine.UI;

namespace Client.UI;

/// <summary>
/// Stands beside a raw image whose pictures arrive late. It knows which one was asked for last, and it owns the downloaded one
/// that is shown.
/// </summary>
public sealed class RawImageSlot : Component
{
    private int m_Request;
    private Texture? m_Download;

    public static RawImageSlot Of(RawImage image) => image.Owner.GetOrAddComponent<RawImageSlot>();

    /// <summary>Makes all earlier requests stale and gives the number of the new one.</summary>
    public int Ask() => ++m_Request;

    /// <summary>Shows a picture that belongs to a cache, unless its request is stale.</summary>
    public bool Show(int request, Texture texture)
    {
        if (request != m_Request || !this.IsAlive() || GetComponent<RawImage>() is not { } image)
            return false;
        FreeDownload();
        image.Show(texture);
        return true;
    }

    /// <summary>Takes over a downloaded picture; a stale one is freed at once.</summary>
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
