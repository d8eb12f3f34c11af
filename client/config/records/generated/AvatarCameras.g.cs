// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class CfgAvatarInfo : WireRecord
{
    public int id;
    public bool isOpenShadow;
    public readonly List<float> _shadow_lightDir = [];
    public Vector3 shadow_lightDir { get => StoredForms.Vector(_shadow_lightDir); set => StoredForms.SetVector(_shadow_lightDir, value); }
    public string _shadow_lightDir_X { get => StoredForms.Text(shadow_lightDir); set => StoredForms.ParseVector(_shadow_lightDir, value); }
    public bool isOpenLight;
    public int _lightColor;
    public readonly List<float> _lightDir = [];
    public Vector3 lightDir { get => StoredForms.Vector(_lightDir); set => StoredForms.SetVector(_lightDir, value); }
    public string _lightDir_X { get => StoredForms.Text(lightDir); set => StoredForms.ParseVector(_lightDir, value); }
    public float intensity;
    public float bounceIntensity;
    public float renderOffsetX;
    public CfgCameraRenderInfo? headPerspectiveCamera;
    public CfgCameraRenderInfo? halfPerspectiveCamera;
    public CfgCameraRenderInfo? fullPerspectiveCamera;
    public CfgCameraModelData? modelPerspectiveCamera;
    public CfgCameraRenderInfo? headOrthoGraphicCamera;
    public CfgCameraRenderInfo? halfOrthoGraphicCamera;
    public CfgCameraRenderInfo? fullOrthoGraphicCamera;
    public CfgCameraModelData? modelOrthoGraphicCamera;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: isOpenShadow = reader.Bool(); break;
                case 3: reader.Floats(_shadow_lightDir); break;
                case 4: isOpenLight = reader.Bool(); break;
                case 5: _lightColor = reader.Int32(); break;
                case 6: reader.Floats(_lightDir); break;
                case 7: intensity = reader.Float(); break;
                case 8: bounceIntensity = reader.Float(); break;
                case 9: renderOffsetX = reader.Float(); break;
                case 10: headPerspectiveCamera = reader.Record(headPerspectiveCamera ?? new CfgCameraRenderInfo()); break;
                case 11: halfPerspectiveCamera = reader.Record(halfPerspectiveCamera ?? new CfgCameraRenderInfo()); break;
                case 12: fullPerspectiveCamera = reader.Record(fullPerspectiveCamera ?? new CfgCameraRenderInfo()); break;
                case 13: modelPerspectiveCamera = reader.Record(modelPerspectiveCamera ?? new CfgCameraModelData()); break;
                case 14: headOrthoGraphicCamera = reader.Record(headOrthoGraphicCamera ?? new CfgCameraRenderInfo()); break;
                case 15: halfOrthoGraphicCamera = reader.Record(halfOrthoGraphicCamera ?? new CfgCameraRenderInfo()); break;
                case 16: fullOrthoGraphicCamera = reader.Record(fullOrthoGraphicCamera ?? new CfgCameraRenderInfo()); break;
                case 17: modelOrthoGraphicCamera = reader.Record(modelOrthoGraphicCamera ?? new CfgCameraModelData()); break;
                default: reader.Skip(); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Bool(2, isOpenShadow);
        writer.Floats(3, _shadow_lightDir);
        writer.Bool(4, isOpenLight);
        writer.Int32(5, _lightColor);
        writer.Floats(6, _lightDir);
        writer.Float(7, intensity);
        writer.Float(8, bounceIntensity);
        writer.Float(9, renderOffsetX);
        writer.Record(10, headPerspectiveCamera);
        writer.Record(11, halfPerspectiveCamera);
        writer.Record(12, fullPerspectiveCamera);
        writer.Record(13, modelPerspectiveCamera);
        writer.Record(14, headOrthoGraphicCamera);
        writer.Record(15, halfOrthoGraphicCamera);
        writer.Record(16, fullOrthoGraphicCamera);
        writer.Record(17, modelOrthoGraphicCamera);
    }

    public override string ToString() => $"[CfgAvatarInfo]{{id:{id}, isOpenShadow:{isOpenShadow}, shadow_lightDir:{shadow_lightDir}, isOpenLight:{isOpenLight}, lightColor:{lightColor}, lightDir:{lightDir}, intensity:{intensity}, bounceIntensity:{bounceIntensity}, renderOffsetX:{renderOffsetX}, headPerspectiveCamera:{headPerspectiveCamera}, halfPerspectiveCamera:{halfPerspectiveCamera}, fullPerspectiveCamera:{fullPerspectiveCamera}, modelPerspectiveCamera:{modelPerspectiveCamera}, headOrthoGraphicCamera:{headOrthoGraphicCamera}, halfOrthoGraphicCamera:{halfOrthoGraphicCamera}, fullOrthoGraphicCamera:{fullOrthoGraphicCamera}, modelOrthoGraphicCamera:{modelOrthoGraphicCamera}}}";
}

public partial class CfgCameraRenderInfo : WireRecord
{
    public float param;
    public readonly List<float> _pos = [];
    public Vector3 pos { get => StoredForms.Vector(_pos); set => StoredForms.SetVector(_pos, value); }
    public string _pos_X { get => StoredForms.Text(pos); set => StoredForms.ParseVector(_pos, value); }
    public readonly List<float> _rot = [];
    public Vector3 rot { get => StoredForms.Vector(_rot); set => StoredForms.SetVector(_rot, value); }
    public string _rot_X { get => StoredForms.Text(rot); set => StoredForms.ParseVector(_rot, value); }

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: param = reader.Float(); break;
                case 2: reader.Floats(_pos); break;
                case 3: reader.Floats(_rot); break;
                default: reader.Skip(); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, param);
        writer.Floats(2, _pos);
        writer.Floats(3, _rot);
    }

    public override string ToString() => $"[CfgCameraRenderInfo]{{param:{param}, pos:{pos}, rot:{rot}}}";
}

public partial class CfgCameraModelData : WireRecord
{
    public readonly List<float> _pos = [];
    public Vector3 pos { get => StoredForms.Vector(_pos); set => StoredForms.SetVector(_pos, value); }
    public string _pos_X { get => StoredForms.Text(pos); set => StoredForms.ParseVector(_pos, value); }
    public readonly List<float> _rot = [];
    public Vector3 rot { get => StoredForms.Vector(_rot); set => StoredForms.SetVector(_rot, value); }
    public string _rot_X { get => StoredForms.Text(rot); set => StoredForms.ParseVector(_rot, value); }
    public readonly List<float> _scale = [];
    public Vector3 scale { get => StoredForms.Vector(_scale); set => StoredForms.SetVector(_scale, value); }
    public string _scale_X { get => StoredForms.Text(scale); set => StoredForms.ParseVector(_scale, value); }
    public float size;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: reader.Floats(_pos); break;
                case 2: reader.Floats(_rot); break;
                case 3: reader.Floats(_scale); break;
                case 4: size = reader.Float(); break;
                default: reader.Skip(); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Floats(1, _pos);
        writer.Floats(2, _rot);
        writer.Floats(3, _scale);
        writer.Float(4, size);
    }

    public override string ToString() => $"[CfgCameraModelData]{{pos:{pos}, rot:{rot}, scale:{scale}, size:{size}}}";
}
