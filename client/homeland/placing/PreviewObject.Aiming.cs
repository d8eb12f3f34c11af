using System.Numerics;

namespace Client.Homeland;

// Following the aim, in steps of the block grid.
public sealed partial class PreviewObject
{
    private const int AimLayers = 1 << 0 | 1 << Zk_VoxelMesh.TERRAIN_LAYER;
    private const float OnFace = 0.01f;
    private const float RayError = 0.001f;

    /// <summary>Degrees, from -180 to 180.</summary>
    private static float CameraYaw => Angles.Delta(0, CameraControl.instance?.currentAngleY ?? 0);

    public void Update()
    {
        if (trans is not { } box || EntityManager.GetInstance().userEntity is not { } user || !AimingPoint.CanAim)
            return;

        SetHide(!AimingPoint.TryHit(AimLayers, out var hit) || Vector3.Distance(hit.Point, user.position) > AimingPoint.instance!.m_MaxDistance);
        if (mHide)
            return;

        var point = hit.Layer == Zk_VoxelMesh.TERRAIN_LAYER ? WithinFace(hit.Point, hit.Normal) : hit.Point;
        var centre = Snap(point, CameraYaw, CameraControl.instance!.Transform.Position.Y);
        box.SetWorldPlace(centre, dir.IsKnown() ? dir.ToRotation() : box.Rotation);
        if (mActive)
            UpdateFarmlandFx(centre);
    }

    /// <summary>Brings a point on a block's face off the lines between the blocks. One that lay there would be taken for a point on another face.</summary>
    public static Vector3 WithinFace(Vector3 point, Vector3 normal)
    {
        return new Vector3(Along(point.X, normal.X), Along(point.Y, normal.Y), Along(point.Z, normal.Z));

        static float Along(float at, float facing)
        {
            const float Rim = 2 * OnFace;
            float cell = MathF.Floor(at);
            return MathF.Abs(facing) > 0.5f ? MathF.Round(at) : Math.Clamp(at, cell + Rim, cell + 1 - Rim);
        }
    }

    /// <summary>The centre of the box for a point on the face of a block.</summary>
    public Vector3 Snap(Vector3 point, float cameraYaw, float cameraHeight)
    {
        float x = WithoutRayError(point.X), z = WithoutRayError(point.Z), floor = MathF.Floor(point.Y + OnFace);
        if (x - MathF.Floor(x) < OnFace)
            return new Vector3(BeforeWall(x, looksUpAxis: cameraYaw is >= 0 and < 180), floor + mHeight / 2, Centred(z, mLength));
        if (z - MathF.Floor(z) < OnFace)
            return new Vector3(Centred(x, mLength), floor + mHeight / 2, BeforeWall(z, looksUpAxis: cameraYaw is >= -90 and < 90));

        var size = dir.Turn(mLength, mWidth, mHeight);
        bool isCeiling = point.Y > cameraHeight;
        return new Vector3(Centred(x, size.X), floor + (isCeiling ? -mHeight : mHeight) / 2, Centred(z, size.Z));
    }

    /// <summary>A wallpaper goes into the wall, all else in front of it.</summary>
    private float BeforeWall(float wall, bool looksUpAxis)
    {
        float inward = looksUpAxis ? 1 : -1;
        float before = IsOdd(mWidth) ? MathF.Floor(wall) - inward / 2 : MathF.Round(wall);
        return mWallpapper ? before + inward : before;
    }

    private static float Centred(float at, float size) => IsOdd(size) ? MathF.Floor(at) + 0.5f : MathF.Round(at);

    private static bool IsOdd(float size) => size % 2 != 0;

    // A ray meets a wall at 4 as often at 3.99999, and the box would jump between two cells.
    private static float WithoutRayError(float at) => MathF.Abs(at - MathF.Round(at)) < RayError ? MathF.Round(at) : at;
}
