using System.Numerics;
using Engine.Rendering;

namespace Client.Homeland;

/// <summary>A selected building, with where it stood when it was selected and when the drag began. Owned by <see cref="HomelandBuildModeManager"/>.</summary>
public sealed class HomelandBuildingGhost
{
    public Vector3 StartPos;
    public Vector3 StartDraggingPos;
    public Quaternion Quaternion;
    public Quaternion CurQuaternion;

    /// <summary>A drag has begun.</summary>
    public bool HasPlaced;

    private int m_DraggedEntityId;
    private ActorInstance? m_Model;
    private int m_ModelLife;

    /// <summary>The root of the building's model; null when that has gone, for by then it may serve another building.</summary>
    public SceneObject? Obj => m_Model.IsAlive() && m_Model.life == m_ModelLife ? m_Model.Owner : null;

    private ClientEntity? building => HomelandBuildModeManager.FindBuilding(Obj);
    private BaseEntity? body => building?.m_ReallyEntity;

    /// <summary>A building that was dragged is still found when its model has gone.</summary>
    private BaseEntity? ReportedBody
        => Obj == null && HasPlaced ? ClientEntityManager.GetInstance().GetClientEntityByEntityID(m_DraggedEntityId)?.m_ReallyEntity : body;

    public void Init(SceneObject? obj)
    {
        m_Model = obj.OrNull()?.GetComponent<ActorInstance>();
        (m_ModelLife, HasPlaced) = (m_Model?.life ?? 0, false);
    }

    public int GetEntityId() => HomelandBuildModeManager.GetEntityId(Obj);

    public void OnSelect()
    {
        if (body is { } entity)
            (StartPos, Quaternion, CurQuaternion) = (entity.position, entity.rotation, entity.rotation);
    }

    public void OnBeginDragging()
    {
        if (body is { } entity)
            (HasPlaced, StartDraggingPos, m_DraggedEntityId) = (true, entity.position, entity.entityID);
    }

    public Vector3 GetPosition() => body?.position ?? Vector3.Zero;

    public Vector3 GetOffsetPos() => ReportedBody?.position - StartPos ?? Vector3.Zero;

    /// <summary>Not wrapped: a quarter turn is -pi/2 or 3 pi/2.</summary>
    public float GetOffsetRadian() => ReportedBody == null ? 0 : Zk_Utils.GetRotationAngle(CurQuaternion) - Zk_Utils.GetRotationAngle(Quaternion);

    public Vector3 GetScreenPosition() => Obj is { } model && Camera.Main is { } camera ? camera.WorldToScreen(model.Transform.Position) : Vector3.Zero;

    public void SetPosition(Vector3 targetPos)
    {
        if (building is not { m_ReallyEntity: { } entity } record)
            return;

        entity.SetPosition(targetPos);
        record.m_Position = entity.position;
    }

    public void Rotate()
    {
        if (body is { } entity)
            entity.rotation = CurQuaternion = Rotations.FromEuler(Rotations.ToEuler(entity.rotation) + new Vector3(0, 90, 0));
    }

    /// <summary>Puts the building back as it was selected. The entity is turned too, for its model follows it.</summary>
    public void Revert()
    {
        SetPosition(StartPos);
        body?.rotation = CurQuaternion = Quaternion;
        Obj?.Transform.Rotation = Quaternion;
    }
}
