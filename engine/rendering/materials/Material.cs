using System.Numerics;

namespace Engine.Rendering;

/// <summary>
/// A shader with values for its properties. All renderers that use a material share it; to change it for one of them, change a copy.
/// </summary>
public sealed class Material : Asset, IPropertySet
{
    public static readonly PropertyId MainTextureId = "_MainTex";
    public static readonly PropertyId MainColorId = "_Color";

    private readonly HashSet<string> _keywords = [];
    private Shader? _shader;
    private int _ownQueue = -1;
    private int _keywordVersion = 1;
    private uint _keywordMask;
    private (Shader? Shader, int Own, int Global) _maskMadeFor;

    public Material(Shader? shader, string name = "") : base(name) => _shader = shader;

    public Material(string shaderName) : this(Shader.Find(shaderName), shaderName)
    {
    }

    public Material(Material original) : base(original.Name)
    {
        _shader = original._shader;
        CopyFrom(original);
    }

    public PropertySheet Sheet { get; } = new();

    public Shader? Shader
    {
        get => _shader;
        set => _shader = value;
    }

    /// <summary>
    /// Decides when the material is drawn: lower numbers first. Until it is set, and after it is set to -1, the shader's own queue applies.
    /// </summary>
    public int RenderQueue
    {
        get => _ownQueue >= 0 ? _ownQueue : _shader?.RenderQueue ?? Shader.OpaqueQueue;
        set => _ownQueue = value;
    }

    public bool HasOwnQueue => _ownQueue >= 0;

    public Color Color
    {
        get => this.GetColor(MainColorId);
        set => this.SetColor(MainColorId, value);
    }

    public Texture? MainTexture
    {
        get => this.GetTexture(MainTextureId);
        set => this.SetTexture(MainTextureId, value);
    }

    public IReadOnlyCollection<string> Keywords => _keywords;

    /// <summary>True when the shader declares this property or the material has a value for it.</summary>
    public bool HasProperty(PropertyId id) => _shader?.FindProperty(id) != null || Sheet.Has(id);

    public Material Copy() => new(this);

    public void CopyFrom(Material other)
    {
        Sheet.CopyFrom(other.Sheet);
        _keywords.Clear();
        _keywords.UnionWith(other._keywords);
        _ownQueue = other._ownQueue;
        _keywordVersion++;
    }

    /// <summary>Sets all values to a mixture of two other materials.</summary>
    public void Mix(Material from, Material to, float part)
    {
        if (_shader == null || part >= 0.5f)
            _shader = to._shader;
        Sheet.Mix(from.Sheet, to.Sheet, Math.Clamp(part, 0, 1));
    }

    public void SetKeyword(string keyword, bool on)
    {
        if (on ? _keywords.Add(keyword) : _keywords.Remove(keyword))
            _keywordVersion++;
    }

    public bool HasKeyword(string keyword) => _keywords.Contains(keyword);

    public void SetTextureOffset(string texture, Vector2 offset)
    {
        var area = TextureArea(texture);
        this.SetVector(texture + "_ST", new Vector4(area.X, area.Y, offset.X, offset.Y));
    }

    /// <summary>Returns the shader's keywords that this material or the globals switch on, as bits in the order of the shader's list.</summary>
    internal uint KeywordMask(Shader shader)
    {
        var wanted = (shader, _keywordVersion, Shader.Globals.KeywordVersion);
        if (_maskMadeFor == wanted)
            return _keywordMask;

        _maskMadeFor = wanted;
        _keywordMask = 0;
        for (int i = 0; i < shader.Keywords.Count; i++)
            if (_keywords.Contains(shader.Keywords[i]) || Shader.Globals.HasKeyword(shader.Keywords[i]))
                _keywordMask |= 1u << i;
        return _keywordMask;
    }

    private Vector4 TextureArea(string texture) => Sheet.Has(texture + "_ST") ? this.GetVector(texture + "_ST") : new Vector4(1, 1, 0, 0);
}
