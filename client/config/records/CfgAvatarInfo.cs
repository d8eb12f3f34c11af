/*
 * Gives the class's own code the colour as its stored integer.
 */
namespace Solen.Common.Config;

public partial class CfgAvatarInfo
{
    private int lightColor => _lightColor;
}
