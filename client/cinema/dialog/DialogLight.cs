using Engine.Assets;
using Engine.Rendering;

namespace Client.Cinema;

/// <summary>The light on the speaker of a close-up. It hangs below the speaker's model while there is one.</summary>
public sealed class DialogLight : ComponentSingleton<DialogLight>
{
    private const string m_Light_path = "PlayerLight/dialog_1";

    private SceneObject? mDialogObj;
    private Light? mLight;

    /// <summary>Null takes the light back.</summary>
    public void SetLightParent(Transform? parent) => LightObject()?.Transform.SetParent(parent.OrNull() ?? trans, keepWorldPlace: false);

    public void SetLightActive(bool active)
    {
        LightObject()?.SetActive(active);
        mLight.OrNull()?.Enabled = active;
        if (!active)
            SetLightParent(null);
    }

    // Made anew when it went down with a model.
    private SceneObject? LightObject()
    {
        if (mDialogObj.IsAlive())
            return mDialogObj;
        mDialogObj = BuiltIn.Load<SceneObject>(m_Light_path)?.Copy(trans);
        mLight = mDialogObj?.GetComponentInChildren<Light>(includeInactive: true);
        return mDialogObj;
    }
}
