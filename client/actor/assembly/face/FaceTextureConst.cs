using System.Numerics;
using Engine.Rendering;

namespace Client.Actor;

/// <summary>How faces are painted and parts are dyed. Filled at start-up from the document "face_part".</summary>
public static class FaceTextureConst
{
    public static int s_FaceTextureSize = 512;
    public static int s_RTFormat;

    /// <summary>Where each part lies in a face's texture: two corners, from 0 to 1.</summary>
    public static readonly Dictionary<int, Vector4> s_FacePartOffset = [];

    /// <summary>The material property that shows each kind of texture.</summary>
    public static readonly Dictionary<int, string> sTextureTypes = [];

    /// <summary>For each slot of a look, the colour properties of its dye channels, joined by commas.</summary>
    public static readonly Dictionary<int, string> sColorTypes = [];

    /// <summary>Draws a picture into the rectangle "_DrawRect" and leaves the rest.</summary>
    public static Material s_BlitMat
    {
        get => field = field.OrNull() ?? new Material(ShaderNameConsts.UI_IconAtlas);
        private set;
    }

    /// <summary>Drops the rectangles and the texture properties: add them afterwards.</summary>
    public static void InitFaceTextureConst(int size, int rtf, string? shader_name)
    {
        (s_FaceTextureSize, s_RTFormat) = (size, rtf);
        if (!string.IsNullOrEmpty(shader_name) && Shader.Find(shader_name) is { } shader)
            s_BlitMat = new Material(shader);
        s_FacePartOffset.Clear();
        sTextureTypes.Clear();
    }

    public static void AddPartOffset(int type, int offset_x, int offset_y, int width, int height)
        => s_FacePartOffset[type] = new Vector4(offset_x, offset_y, offset_x + width, offset_y + height) / s_FaceTextureSize;

    public static void AddTextureTypes(int type, string property_name) => sTextureTypes[type] = property_name;

    public static void AddColorTypes(int type, string property_name) => sColorTypes[type] = property_name;
}
