using System.Numerics;
using Engine.Rendering;
using Engine.UI;
using Engine.Window;

namespace Client.UI;

// Draws on the board wherever the pointer is held down.
public sealed partial class UIDrawControl
{
    private const int SheetSize = 512;

    private static readonly PropertyId s_Size = "_Size", s_Tex = "_Tex", s_UV = "_UV", s_LastUV = "_LastUV";

    [Authored] private Color m_BrushColor = Color.Black;
    [Authored] private float m_BrushSize = 200;
    [Authored] public RawImage? m_RawImage;
    [Authored] public Material? m_BrushMat;
    [Authored] public Material? m_ClearMat;

    private RenderTexture? m_RenderTex;

    /// <summary>The shader can't read the texture that it draws into, so two textures are used in turn.</summary>
    private RenderTexture? m_SpareTex;
    private Vector4? m_LastUV;

    public void ChangeColor(Color color) => m_BrushColor = color;

    public void ChangeSize(float size) => m_BrushSize = size;

    public void SetProperty(Color brushColor, float size) => (m_BrushColor, m_BrushSize) = (brushColor, size);

    /// <summary>Empties the board for a new attempt.</summary>
    public void Clear()
    {
        ForgetAttempt();
        if (m_RenderTex.IsAlive())
            Drawing.Copy(Texture2D.Clear, m_RenderTex, m_ClearMat);
    }

    /// <summary>Frees the textures. They are created again when the board is next enabled.</summary>
    public void Release()
    {
        ForgetAttempt();
        m_RawImage.OrNull()?.Texture = Texture2D.Clear;
        m_RenderTex?.Destroy();
        m_SpareTex?.Destroy();
        m_RenderTex = m_SpareTex = null;
    }

    protected override void OnEnabled()
    {
        if (m_RawImage.IsAlive() && m_RenderTex == null)
        {
            (m_RenderTex, m_SpareTex) = (new RenderTexture(SheetSize, SheetSize), new RenderTexture(SheetSize, SheetSize));
            m_RawImage.Texture = m_RenderTex;
        }
        m_LastUV = null;
        Clear();
    }

    protected override void OnDestroyed() => Release();

    protected override void OnUpdate()
    {
        if (!Input.IsMouseDown(0) || !m_RawImage.IsAlive() || !UIPointer.TryGetLocalPoint(Input.MousePosition, m_RawImage.Transform, out var place))
        {
            m_LastUV = null;
            return;
        }
        var rect = m_RawImage.RectTransform.Rect;
        var uv = new Vector4((place - rect.Min) / Vector2.Max(rect.Size, Vector2.One), 0, 0);
        if (uv != m_LastUV)
            Paint(m_RawImage, m_LastUV ?? uv, uv);
        m_LastUV = uv;
    }

    private void Paint(RawImage board, Vector4 from, Vector4 to)
    {
        if (m_RenderTex == null || m_BrushMat.OrNull() is not { } brush)
            return;

        // Set each time, because all boards of a template share the material.
        brush.Color = m_BrushColor;
        brush.SetFloat(s_Size, m_BrushSize);
        brush.SetTexture(s_Tex, m_RenderTex);
        brush.SetVector(s_LastUV, from);
        brush.SetVector(s_UV, to);
        Drawing.Copy(m_RenderTex, m_SpareTex, brush);
        (m_RenderTex, m_SpareTex) = (m_SpareTex, m_RenderTex);
        board.Texture = m_RenderTex;
    }
}
