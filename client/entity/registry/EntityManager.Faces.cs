/*
 * Reads the "face_part" configuration and hands it to the static FaceTextureConst: first the
 * texture setup, then the part rectangles, then the property names for textures and dyes.
 */
namespace Client.Entity;

// Tells the actors how faces are painted and parts are dyed.
public sealed partial class EntityManager
{
    public void InitPlayerPartConfig()
    {
        // Without the configuration nothing is passed on, and FaceTextureConst stays as it was.
        if (XmlCfgManager.GetInstance().GetXmlConfigByName<CfgFacePartConfig>("face_part") is not { } config)
            return;
        FaceTextureConst.InitFaceTextureConst(config.size, config.rtf, config.graphic_shader);
        foreach (var part in config.parts)
            FaceTextureConst.AddPartOffset(part.type, part.offset_x, part.offset_y, part.width, part.height);
        foreach (var texture in config.property_names)
            FaceTextureConst.AddTextureTypes(texture.type, texture.property_name);
        foreach (var dye in config.element_colors)
            FaceTextureConst.AddColorTypes(dye.type, dye.property_name);
    }
}
