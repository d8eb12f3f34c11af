/*
 * Each late update draws a cloud sheet at this object's position, added to the camera's if it
 * follows the camera. Horizontal clouds then get a stack of lowered copies with the plain
 * material, while skyline clouds end after the first sheet. Enabled clouds are kept in a static
 * list, through which one call can draw them all again.
 */
using System.Numerics;
using Engine.Rendering;

namespace Client.Scene;

public enum CloudType { Horizontal, SkyLine }

/// <summary>A layer of clouds. It is a flat surface. If the layer has a volume, there are copies below it.</summary>
[UpdateOrder(CameraControl.Order + 10)]
public sealed class Zk_Cloud : Component
{
    public static bool s_ShowSkyline = true;
    private static readonly List<Zk_Cloud> s_infos = [];
    private static readonly PropertyId s_Position = "_cloudsPosition", s_Height = "_cloudsHeight", s_FollowPos = "_FollowPos";

    [Authored] public CloudType cloud_type;
    [Authored] public int m_VolumeSamples = 1;
    [Authored] public int m_VolumeSize = 100;
    [Authored] public Mesh? quadMesh;
    [Authored] public Material? cloudsMaterial;
    [Authored] public bool follow_camera = true;

    private int m_UseVolumeSize;
    private Material? base_cloudsMaterial;

    /// <summary>The matrices of the copies below the first surface.</summary>
    public Matrix4x4[] matrices { get; private set; } = [];

    public PropertyBlock mat_pro_block { get; } = new();

    /// <summary>Draws all clouds again, for a photo.</summary>
    public static void InitiativeRenderer() => s_infos.ForEach(cloud => cloud.OnLateUpdate());

    /// <summary>
    /// Call this again after changing m_VolumeSamples or m_VolumeSize, because drawing uses only
    /// the array and size stored here. The first sheet counts as a sample, so 1 or less gives no
    /// copies.
    /// </summary>
    public void RefreshVolumes() => (matrices, m_UseVolumeSize) = (new Matrix4x4[Math.Max(m_VolumeSamples - 1, 0)], m_VolumeSize);

    protected override void OnCreated()
    {
        RefreshVolumes();
        base_cloudsMaterial = Instancing.WithKeyword(cloudsMaterial, "_CLOUDBASE_ON");
    }

    protected override void OnEnabled() => s_infos.Add(this);

    protected override void OnDisabled() => s_infos.Remove(this);

    /// <summary>
    /// Only the keyword variant made in OnCreated is destroyed, not the authored material.
    /// </summary>
    protected override void OnDestroyed() => base_cloudsMaterial?.Destroy();

    protected override void OnLateUpdate()
    {
        if (!quadMesh.IsAlive() || !cloudsMaterial.IsAlive() || cloud_type == CloudType.SkyLine && !s_ShowSkyline)
            return;
        // While following, the object's own position acts as an offset from the camera; without a
        // main camera it is the world position.
        Vector3 followed = follow_camera && Camera.Main is { } camera ? camera.Transform.Position : Vector3.Zero;
        Vector3 top = followed + Transform.Position;
        mat_pro_block.SetFloat(s_Position, top.Y);
        mat_pro_block.SetFloat(s_Height, m_UseVolumeSize * 10);
        mat_pro_block.SetVector(s_FollowPos, new Vector4(followed, 0));

        var sheet = (Matrix4x4.CreateScale(Transform.LocalScale) * Matrix4x4.CreateFromQuaternion(Transform.Rotation)) with { Translation = top };
        Instancing.Draw(quadMesh, base_cloudsMaterial, [sheet], Owner.Layer, mat_pro_block);
        if (cloud_type == CloudType.SkyLine)
            return;

        // The copies spread over half the volume size. With 5 samples and size 100 there are 4
        // copies and the step is 50 / 5 = 10, so they lie 10, 20, 30 and 40 below the top.
        float step = m_UseVolumeSize * 0.5f / (matrices.Length + 1);
        for (int i = 0; i < matrices.Length; i++)
            matrices[i] = sheet with { Translation = top - Vector3.UnitY * (step * (i + 1)) };
        Instancing.Draw(quadMesh, cloudsMaterial, matrices, Owner.Layer, mat_pro_block);
    }
}
