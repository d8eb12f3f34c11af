/*
 * Connects scripts to the DialogManager, which shows characters through a camera that belongs to a
 * panel. The camera methods first call FindDialogCamera and go on only if the addressed object
 * exists. The area points and the simple animations take no address, so they act on the state of
 * the one shared manager. The rest reads the position of a panel's object or changes its name.
 */
using System.Numerics;
using Engine.Rendering;

namespace Client.Script;

/// <summary>Close-ups of characters with a panel's camera, and positions and names of a panel's objects.</summary>
public partial class PanelManager
{
    private static DialogManager Dialogs => DialogManager.GetInstance();

    /// <summary>The world position of the object at "Panel/path"; null when there is none.</summary>
    public static float[]? GetPosByObjPath(string? path) => Panels.GetUIObjByPath(path)?.Transform.Position is { } place ? [place.X, place.Y, place.Z] : null;

    /// <summary>
    /// Uses zero for both vectors of the longer overload, and leaves the controller off unless the
    /// caller passes 1.
    /// </summary>
    public static void SetNpcDialogCamera(int pid, int compid, int npcId, int enableController = 0)
        => SetNpcDialogCamera(pid, compid, npcId, 0, 0, 0, 0, 0, 0, enableController);

    public static void SetNpcDialogCamera(int pid, int compid, int npcId, float x, float y, float z, float x_r, float y_r, float z_r, int enableController)
    {
        // The first three numbers become one vector and the three ending in _r the other. Only 1
        // turns the controller on.
        if (FindDialogCamera(pid, compid, out var camera))
            Dialogs.InitNpcDialogCamera(camera, npcId, new Vector3(x, y, z), new Vector3(x_r, y_r, z_r), enableController == 1);
    }

    /// <param name="pointStr">Bone numbers joined by ":".</param>
    public static void SetNpcDialogAreaPoint(float check_interval, string? pointStr)
    {
        // A part that isn't a whole number becomes 0 instead of being dropped, so the others keep
        // their places: "3:x:7" gives 3, 0, 7. An empty string changes nothing, so it can't be
        // used to clear the points.
        if (!string.IsNullOrEmpty(pointStr))
            Dialogs.SetNpcDialogAreaPoint(check_interval, Array.ConvertAll(pointStr.Split(':'), static part => int.TryParse(part, out int bone) ? bone : 0));
    }

    public static void InitNpcDialogSimpleAniFsm(int animFsmID) => Dialogs.InitSimpleAniFsm(animFsmID);

    public static void PlayNpcDialogSimpleAni(string? ani) => Dialogs.PlaySimpleAni(ani);

    /// <summary>
    /// The result goes back to the script as 1 or 0 through the out parameter.
    /// </summary>
    public static void TryPlayNpcDialogSimpleAni(string? ani, out int ret) => ret = Dialogs.TryPlaySimpleAni(ani) ? 1 : 0;

    public static void ClearNpcDialogSimpleAniFsm() => Dialogs.ClearSimpleAniFsm();

    public static void SetUserDialogCamera(int pid, int compid) => SetUserDialogCamera(pid, compid, 0, 0, 0, 0, 0, 0);

    public static void SetUserDialogCamera(int pid, int compid, float x, float y, float z, float x_r, float y_r, float z_r)
    {
        if (FindDialogCamera(pid, compid, out var camera))
            Dialogs.InitUserDialogCamera(camera, new Vector3(x, y, z), new Vector3(x_r, y_r, z_r));
    }

    public static void SetUserDialogShowCamera(int pid, int compid, int cameraID, int canRotate)
    {
        if (FindDialogCamera(pid, compid, out var camera))
            Dialogs.InitUserCamera(camera, cameraID, canRotate == 1);
    }

    public static void ShowUserDialogCamera(int pid, int compid)
    {
        if (FindDialogCamera(pid, compid, out var camera))
            Dialogs.ShowUserDialogCamera(camera);
    }

    public static void SetDialogCameraActive(int pid, int compid, bool active)
    {
        if (FindDialogCamera(pid, compid, out var camera))
            Dialogs.SetDialogCameraActive(camera, active);
    }

    public static void ReNameGameObject(int pid, int template_id, string? newName)
    {
        // An empty name is ignored here and the object keeps its old one, whereas
        // ReNameSubGameObject applies it.
        if (!string.IsNullOrEmpty(newName))
            new WidgetAddress(pid, template_id).Object?.Name = newName;
    }

    /// <summary>
    /// Null is turned into an empty name, which is then set like any other.
    /// </summary>
    public static void ReNameSubGameObject(int pid, int sub_pid, int template_id, string? newName)
        => new WidgetAddress(pid, sub_pid, template_id).Object?.Name = newName ?? "";

    /// <summary>Returns true when the panel has this object, even if there is no camera on it.</summary>
    private static bool FindDialogCamera(int pid, int compid, out Camera? camera)
    {
        // The result depends on the object and not on the camera. Callers therefore pass a null
        // camera on to the DialogManager when the object has none, and its methods must be able to
        // take that.
        var holder = new WidgetAddress(pid, compid).Object;
        camera = holder?.GetComponent<Camera>();
        return holder != null;
    }
}
