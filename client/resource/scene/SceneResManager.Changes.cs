using System.Numerics;
using Engine.Animation;

namespace Solen.Common.Resource;

// Changes objects of the scene for the server, scripts and cutscenes: they can be switched, moved and animated. The changes are stored until the player
// leaves the scene, because they are lost when the scene is loaded again.
public sealed partial class SceneResManager
{
    private enum ENodeChange
    {
        Switch,
        Place,
        Animation,
    }

    /// <summary>A change of an object, which is given by its name or, without one, by its number in the scene's list.</summary>
    private readonly record struct NodeChange(int Index, string Name, ENodeChange Kind)
    {
        /// <summary>For a switch, whether the object is shown. For a position, whether it is relative to the parent.</summary>
        public bool IsOn { get; init; }

        public Vector3 Place { get; init; }

        public string? State { get; init; }

        public float FadeSeconds { get; init; }

        public bool Replaces(in NodeChange other) => (Index, Name, Kind) == (other.Index, other.Name, other.Kind);
    }

    private readonly List<NodeChange> m_NodeChanges = [];

    /// <summary>Switches one object, by its name or else by its number in the scene's list.</summary>
    public void DisableObjs(int index, string? name, bool disable) => Change(new(index, name ?? "", ENodeChange.Switch) { IsOn = !disable });

    public void PlaySceneObjAnimator(int index, string? objName, string stateName, float crossFadeTime)
        => Change(new(index, objName ?? "", ENodeChange.Animation) { State = stateName, FadeSeconds = crossFadeTime });

    /// <param name="isLocal">Whether the position is relative to the parent. An object without a name always gets a position in the world.</param>
    public void SetSceneObjPostion(int index, string? objName, float x, float y, float z, bool isLocal)
        => Change(new(index, objName ?? "", ENodeChange.Place) { IsOn = isLocal, Place = new Vector3(x, y, z) });

    internal void ForgetChanges() => m_NodeChanges.Clear();

    /// <summary>Called when the scene has been loaded again while the player is in it.</summary>
    internal void RepeatChanges()
    {
        // The list is copied, because an object that is switched on here may make further changes.
        foreach (var change in m_NodeChanges.ToArray())
            Apply(change);
    }

    private void Change(in NodeChange change)
    {
        // Two changes may concern the same object, one by its name and one by its number. The newest is stored last, so that it also counts when all are
        // repeated.
        for (int i = m_NodeChanges.Count - 1; i >= 0; i--)
            if (change.Replaces(m_NodeChanges[i]))
                m_NodeChanges.RemoveAt(i);
        m_NodeChanges.Add(change);
        Apply(change);
    }

    private void Apply(in NodeChange change)
    {
        var listed = change.Name.Length == 0 ? SceneNodes.GetSceneNodeByIndex(change.Index) : SceneNodes.GetSceneNodeByName(change.Name);
        if ((listed ?? (change.Name.Length == 0 ? null : FindBelowRoot(change.Name))) is not { } node)
            return;
        switch (change.Kind)
        {
            case ENodeChange.Switch:
                node.SetActive(change.IsOn);
                if (listed == null)
                    EntityManager.GetInstance().SetPosChanged();
                break;
            case ENodeChange.Place:
                Place(node, change);
                break;
            case ENodeChange.Animation when node.GetComponentInChildren<Animator>() is { } animator:
                if (change.FadeSeconds > 0)
                    animator.CrossFadeSeconds(change.State ?? "", change.FadeSeconds);
                else
                    animator.Play(change.State ?? "");
                break;
        }
    }

    private static void Place(SceneObject node, in NodeChange change)
    {
        if (change.Name.Length > 0 && change.IsOn)
            node.Transform.LocalPosition = change.Place;
        else
            node.Transform.Position = change.Place;
        if (change.Name.Length > 0)
            EntityManager.GetInstance().SetPosChanged();
    }
}
