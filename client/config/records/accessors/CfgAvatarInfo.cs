using Client.Config;
using Engine;

namespace Solen.Common.Config;

public partial class CfgAvatarInfo
{
    public Color32 lightColor
    {
        get => Color32.FromPacked((uint)_lightColor);
        set => _lightColor = (int)value.Packed;
    }

    /// <summary>The colour as eight hexadecimal digits; setting a text that is no colour changes nothing.</summary>
    public string _lightColor_X
    {
        get => $"{(uint)_lightColor:X8}";
        set
        {
            if (TypeParser.ParseColor2Int(value, out int packed))
                _lightColor = packed;
        }
    }
}
