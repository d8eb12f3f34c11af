using System.Numerics;

namespace Client.Scene;

/// <summary>The number of a route in a scene, and the template of its vehicle.</summary>
[Authored]
public sealed class SceneTrafficObjInfo
{
    public int m_Index;
    public SceneTrafficObj? m_TrafficObj;
}

/// <summary>The traffic routes of a scene. Each passenger gets a copy of the route's vehicle. When it is switched off, it can be used again.</summary>
public sealed class SceneTrafficInfo : SceneSingleton<SceneTrafficInfo>
{
    [Authored] public int m_SceneResID;
    [Authored] private List<SceneTrafficObjInfo> m_TrafficObjInfos = [];

    private readonly Dictionary<int, List<SceneTrafficObj>> m_TrafficObjList = [];
    private Transform? m_RootTransform;

    public List<SceneTrafficObjInfo> trafficObjInfos => m_TrafficObjInfos;

    /// <summary>The parent of all copies.</summary>
    public Transform rootTransform => m_RootTransform = m_RootTransform.OrNull() ?? MakeRoot();

    public static SceneTrafficObj? GetSceneTrafficObj(int id) => instance?.GetTrafficObj(id);

    /// <summary>Returns the number of the route from one point of a path to the next; 0 if there is none.</summary>
    public static int GetSceneTrafficByPoint(Vector3 pos1, Vector3 pos2) => instance?.GetSceneTrafficID(pos1, pos2) ?? 0;

    protected override void OnStarted()
    {
        foreach (var route in m_TrafficObjInfos)
            route.m_TrafficObj.OrNull()?.Owner.SetActive(false);
    }

    /// <summary>Returns a free vehicle for a route. If there is none, a new one is created.</summary>
    public SceneTrafficObj? GetTrafficObj(int id)
    {
        if (!m_TrafficObjList.TryGetValue(id, out var copies))
            m_TrafficObjList[id] = copies = [];
        var vehicle = copies.Find(static copy => copy.IsAlive() && !copy.Owner.ActiveSelf);
        if (vehicle == null && GetTrafficObjTemplate(id) is { } template)
            copies.Add(vehicle = CopyOf(template));
        vehicle?.Owner.SetActive(true);
        return vehicle;
    }

    public SceneTrafficObj? GetTrafficObjTemplate(int id) => m_TrafficObjInfos.Find(route => route.m_Index == id)?.m_TrafficObj.OrNull();

    public int GetSceneTrafficID(Vector3 pos1, Vector3 pos2)
    {
        foreach (var route in m_TrafficObjInfos)
            if (route.m_TrafficObj.OrNull() is { } vehicle && SceneLinks.Leads(vehicle.m_Link1, vehicle.m_Link2, pos1, pos2))
                return route.m_Index;
        return 0;
    }

    private SceneTrafficObj CopyOf(SceneTrafficObj template)
    {
        // The copy must be inactive until it has its position, because a vehicle stores its original position when it becomes active for the first time.
        template.Owner.SetActive(false);
        var copy = template.Owner.Copy(rootTransform);
        copy.Transform.SetWorldPlace(template.Transform.Position, template.Transform.Rotation);
        return copy.GetComponent<SceneTrafficObj>()!;
    }

    private Transform MakeRoot()
    {
        var root = new SceneObject("root", Transform.Parent).Transform;
        (root.LocalPosition, root.LocalRotation, root.LocalScale) = (Transform.LocalPosition, Transform.LocalRotation, Transform.LocalScale);
        return root;
    }
}
