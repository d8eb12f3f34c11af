using Engine.Rendering;

namespace Engine.UI;

/// <summary>Shows a sprite in one of several ways. Without a sprite it is a rectangle of one colour.</summary>
public partial class Image : MaskableGraphic, ILayoutElement
{
    // With this density, one pixel of a sprite is one unit of the canvas.
    private const float ReferencePixelsPerUnit = 100;

    [Authored] private Sprite? _sprite;
    [Authored] private ImageType _type;
    [Authored] private bool _fillCenter = true;
    [Authored] private FillMethod _fillMethod = FillMethod.Radial360;
    [Authored] private float _fillAmount = 1;
    [Authored] private int _fillOrigin;
    [Authored] private bool _fillClockwise = true;
    [Authored] private float _pixelsPerUnitFactor = 1;
    private Sprite? _overrideSprite;

    public Sprite? Sprite
    {
        get => _sprite.OrNull();
        set => SetSprite(ref _sprite, value);
    }

    /// <summary>While set, this is shown instead of <see cref="Sprite"/>, for example by pressed buttons. It isn't copied with the image.</summary>
    public Sprite? OverrideSprite
    {
        get => _overrideSprite.OrNull();
        set => SetSprite(ref _overrideSprite, value);
    }

    /// <summary>The sprite that is shown now.</summary>
    public Sprite? ShownSprite => OverrideSprite ?? Sprite;

    public ImageType Type
    {
        get => _type;
        set => Set(ref _type, value);
    }

    /// <summary>Whether the middle of a sliced or tiled image is drawn.</summary>
    public bool FillCenter
    {
        get => _fillCenter;
        set => Set(ref _fillCenter, value);
    }

    public FillMethod FillMethod
    {
        get => _fillMethod;
        set => Set(ref _fillMethod, value);
    }

    /// <summary>From 0 to 1.</summary>
    public float FillAmount
    {
        get => _fillAmount;
        set => Set(ref _fillAmount, float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1));
    }

    /// <summary>Where the filling starts. For the numbers see <see cref="FillMethod"/>.</summary>
    public int FillOrigin
    {
        get => _fillOrigin;
        set => Set(ref _fillOrigin, value);
    }

    public bool FillClockwise
    {
        get => _fillClockwise;
        set => Set(ref _fillClockwise, value);
    }

    /// <summary>Values above 1 make the borders of sliced and tiled images thinner.</summary>
    public float PixelsPerUnitFactor
    {
        get => _pixelsPerUnitFactor;
        set => Set(ref _pixelsPerUnitFactor, MathF.Max(0.01f, value));
    }

    /// <summary>How many pixels of the sprite one unit of the canvas shows.</summary>
    public float PixelsPerUnit => (ShownSprite?.PixelsPerUnit ?? ReferencePixelsPerUnit) / ReferencePixelsPerUnit;

    public override Texture? MainTexture => ShownSprite?.Texture ?? Material?.MainTexture ?? Texture2D.White;

    private void SetSprite(ref Sprite? field, Sprite? value)
    {
        if (field == value)
            return;
        var oldSize = ShownSprite?.Rect.Size;
        field = value;
        SetVerticesDirty();
        SetMaterialDirty();
        if (oldSize != ShownSprite?.Rect.Size)
            SetLayoutDirty();
    }

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        SetVerticesDirty();
    }

    public override void SetNativeSize()
    {
        if (ShownSprite is not { } sprite)
            return;
        RectTransform.AnchorMax = RectTransform.AnchorMin;
        RectTransform.SizeDelta = sprite.Rect.Size / PixelsPerUnit;
    }

    protected override void OnPopulateMesh(VertexBuffer buffer)
    {
        if (IsLost(_overrideSprite ?? _sprite))
            return;
        if (ShownSprite is not { } sprite)
        {
            base.OnPopulateMesh(buffer);
            return;
        }

        switch (_type)
        {
            case ImageType.Sliced when sprite.HasBorder: AddSlices(buffer, sprite); break;
            case ImageType.Tiled: AddTiles(buffer, sprite); break;
            case ImageType.Filled: AddFilled(buffer, sprite); break;
            default: AddSimple(buffer, sprite); break;
        }
    }

    private bool IsLost(Sprite? sprite)
    {
        if (sprite == null || sprite.IsAlive() && sprite.Texture.IsAlive())
            return false;
        Log.Once(LogLevel.Warning, $"{Owner.Path}: the sprite \"{sprite.Name}\" is missing");
        return true;
    }

    void ILayoutElement.CalculateInput(int axis)
    {
    }

    float ILayoutElement.MinSize(int axis) => 0;

    public float PreferredWidth => PreferredSize(0);

    public float PreferredHeight => PreferredSize(1);

    public float PreferredSize(int axis)
    {
        if (ShownSprite is not { } sprite)
            return 0;
        if (_type is ImageType.Sliced or ImageType.Tiled)
            return (axis == 0 ? sprite.Border.X + sprite.Border.Z : sprite.Border.Y + sprite.Border.W) / PixelsPerUnit;
        return sprite.Rect.Size[axis] / PixelsPerUnit;
    }

    float ILayoutElement.FlexibleSize(int axis) => -1;
}
