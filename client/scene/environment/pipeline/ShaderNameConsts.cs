/*
 * Holds the shader names that are passed to Shader.Find, so each must match the name of its shader
 * exactly. If a radial or simple blur shader isn't found, ActionPass.MaterialOf returns null and
 * that effect is left out.
 */
namespace Client.Scene;

/// <summary>The names under which the client finds shaders.</summary>
public static class ShaderNameConsts
{
    public const string UI_DefaultShader = "UI/Unlit/Transparent";
    public const string UI_GraphicGray = "zk/UI/GraphicGray";
    public const string UI_Avatar = "zk/UI/Default(Avatar)";
    public const string UI_IconAtlas = "zk/UI/RenderTexture/IconRender";
    public const string UI_SoftClip = "zk/UI/Dynamic_SoftMask";
    public const string UI_RectSoftMask = "zk/UI/Rect_SoftMask";
    public const string UI_OutlineEx = "zk/UI/OutlineEx";
    public const string UI_SoftClipOutline = "zk/UI/SoftClipOutline";
    public const string UI_RadiaBlur = "zk/UI/RadialBlurShader";
    /// <summary>
    /// Only the default of BlurSettings.Shader_name, which authored settings can replace.
    /// </summary>
    public const string Post_SimpleBlur = "zk/post/SimpleBlur";
    public const string Post_Motion = "Hidden/MotionBlur";
    public const string Scene_HeightFog = "zk/Image Effect/HeightFog";
}
