using System.Collections;
using Engine.Assets;

namespace Client.Combat;

/// <summary>Looks through a camera of the built-in resources for a while, which moves with the local player, its pet or its mount.</summary>
public sealed class SpecialCameraEffect : BaseSpecialEffect
{
    private const int OnPet = 1, OnMount = 2;

    public float delay, duration;
    public string camera_name = "";
    public int attach_type;

    private SceneObject? special_camera;

    public override bool PlaySpecialEffect() => camera_name.Length > 0 && Start(Run());

    protected override bool Parse(SpecialFields fields)
        => fields.Seconds(ref delay) && fields.Seconds(ref duration) && fields.Read(ref camera_name) && fields.Read(ref attach_type);

    private IEnumerator Run()
    {
        yield return new WaitForSeconds(delay);
        Show();
        for (double end = Time.Now + duration; Time.Now < end;)
        {
            yield return null;

            // Another shape has another model, and the camera would go with the old one.
            if (special_camera != null && AttachPoint() != special_camera.OrNull()?.Transform.Parent)
                Show();
        }
        Remove();
    }

    private void Show()
    {
        // The name is looked up among the assets of one bundle, so it cannot lead to a file.
        if (AttachPoint() is not { } point || BuiltIn.Load<SceneObject>($"Camera/{camera_name}") is not { } template)
            return;

        special_camera.OrNull()?.Destroy();
        CameraControl.instance?.Owner.SetActive(false);
        special_camera = template.Copy(point);
        var (place, authored) = (special_camera.Transform, template.Transform);
        (place.LocalPosition, place.LocalRotation, place.LocalScale) = (authored.LocalPosition, authored.LocalRotation, authored.LocalScale);
    }

    private void Remove()
    {
        special_camera.OrNull()?.SetActive(false);
        special_camera.OrNull()?.Destroy();
        CameraControl.instance?.Owner.SetActive(true);
    }

    private Transform? AttachPoint()
    {
        var carrier = attach_type == OnPet ? Fight.Entities.userPetEntity as CharacterEntity : Fight.Entities.userEntity;
        if (carrier?.m_EntityDisplay.ActorInstance is not { } model)
            return null;
        return (attach_type == OnMount ? carrier.trans : null) ?? model.trans;
    }
}
