using System.Numerics;
using Engine.Physics;

namespace Client.Homeland;

/// <summary>The mark on the screen through which blocks and objects are placed.</summary>
public sealed class AimingPoint : Component
{
    private const float RayLength = 10000;

    [Authored] public List<OccupationOffset> m_OccupationOffsetList = [];

    /// <summary>Metres from the player within which things can be put.</summary>
    [Authored] public float m_MaxDistance = 10;

    public static AimingPoint? instance { get => field.OrNull(); private set; }

    /// <summary>The mark and the cameras are there.</summary>
    public static bool CanAim => instance != null && YuloCamera.uiCamera.IsAlive() && CameraControl.instance?.mainCamera.OrNull() != null;

    /// <summary>Casts a ray from the camera through the mark.</summary>
    public static bool TryHit(int layers, out CastHit hit)
    {
        hit = default;
        if (!CanAim)
            return false;

        var camera = CameraControl.instance!;
        var eye = camera.Transform.Position;
        var through = camera.mainCamera!.ScreenToWorld(YuloCamera.uiCamera!.WorldToScreen(instance!.Transform.Position));
        return Cast.Ray(eye, (through - eye).Normalized(), out hit, RayLength, layers);
    }

    protected override void OnStarted() => instance = this;

    protected override void OnEnabled()
    {
        if (EntityManager.GetInstance().userEntity is { } user && m_OccupationOffsetList.Find(entry => entry.occup == user.Occupation) is { } own)
            Transform.LocalPosition = new Vector3(0, own.offset, 0);
    }

    protected override void OnDestroyed()
    {
        if (instance == this)
            instance = null;
    }

    /// <summary>How far above the middle the mark stands, to clear the head of an occupation's figure.</summary>
    [Authored]
    public sealed class OccupationOffset
    {
        public int occup;
        public float offset;
    }
}
