using System.Numerics;
using Engine.Physics;

namespace Assets.Scripts.Ld;

/// <summary>
/// The light source of a puzzle with light beams. Each beam ends at the first object in its way. The server is told when a beam hits or leaves a target.
/// </summary>
public sealed class LdQianRu : Component
{
    private const string LeftTarget = "levelcheckf";
    private const string MetTarget = "levelchecks";

    [Authored] public List<Transform?> lineList = [];
    [Authored] public int maxLineLength = 100;

    /// <summary>Objects whose names begin with this are targets.</summary>
    [Authored] public string judgeString = "";

    /// <summary>The object that the last beam hit. All beams share this field.</summary>
    public SceneObject? hitObject;

    /// <summary>The original positions of beams that hit nothing now.</summary>
    private readonly Dictionary<Transform, Vector3> m_OwnPlaces = [];

    protected override void OnUpdate()
    {
        // During a scene change, the beams would hit the wrong objects, and the server no longer expects reports from this scene.
        if (GameSceneManager.GetInstance().IsUserBetweenPlaces)
            return;
        foreach (var beam in lineList)
            if (beam.IsAlive())
                Report(Stretch(beam));
    }

    private SceneObject? Stretch(Transform beam)
    {
        if (Cast.Ray(Transform.Position, beam.Forward, out var hit))
        {
            if (m_OwnPlaces.Remove(beam, out var place))
                beam.LocalPosition = place;
            float length = Vector3.Distance(Transform.Position, hit.Point);
            beam.LocalScale = new Vector3(length, beam.LocalScale.Y, length);
            return hit.Transform.Owner;
        }

        m_OwnPlaces.TryAdd(beam, beam.LocalPosition);
        beam.Position = Transform.Position + Transform.Forward * (maxLineLength * 0.5f);
        beam.LocalScale = beam.LocalScale.WithZ(maxLineLength);
        return null;
    }

    private void Report(SceneObject? hit)
    {
        if (hitObject.IsAlive() && hit != hitObject)
        {
            if (IsTarget(hitObject))
                EntityMsgHandler.SendSceneSetVarRequest(LeftTarget, hitObject.Name);
            else if (hit != null && IsTarget(hit))
                EntityMsgHandler.SendSceneSetVarRequest(MetTarget, hit.Name);
        }

        hitObject = hit;
    }

    private bool IsTarget(SceneObject thing) => thing.Name.StartsWith(judgeString, StringComparison.Ordinal);
}
