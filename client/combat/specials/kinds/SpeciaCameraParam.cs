namespace Client.Combat;

/// <summary>Sets the camera's distance, within the limits of its state.</summary>
public sealed class SpeciaCameraParam : BaseSpecialEffect
{
    public float distance = 8;

    public override bool PlaySpecialEffect()
    {
        CameraControl.instance?.SetViewDistance(distance);
        return CameraControl.instance != null;
    }

    protected override bool Parse(SpecialFields fields) => fields.Read(ref distance);
}
