using System.Numerics;

namespace Client.Actor;

/// <summary>
/// The proportions of a skeleton: for each part of the figure, bones that are scaled and bones that make room for them. Clips pose the
/// bones anew in every frame, so it puts its values back after them.
/// </summary>
[UpdateOrder(10)]
public sealed class BonesScaleInfo : Component
{
    private const float MiddleOffset = 0.5f;

    [Authored] public List<BoneAdjustInfo> m_BoneAdjustInfos = [];
    [Authored] public List<PartInfo> m_PartInfos = [];

    /// <param name="offset">Where the scale lies in the range that players may choose from, 0 to 1.</param>
    public void SetScale(int type, float scale, float offset) => m_PartInfos.Find(part => part.type == type)?.SetScale(scale, offset);

    public void ResetScale()
    {
        foreach (var part in m_PartInfos)
            part.SetScale(1, MiddleOffset);
    }

    /// <summary>The object below a scaled bone that meshes and attachments follow in the bone's place; null if they follow the bone itself.</summary>
    public Transform? FindAdjustBoneTran(Transform? bone)
    {
        foreach (var info in m_BoneAdjustInfos)
            if (bone != null && info.bone_tran == bone)
                return info.bone_adjust.OrNull();
        return null;
    }

    protected override void OnCreated()
    {
        foreach (var part in m_PartInfos)
            if (part.real_bone)
                foreach (var bone in part.bone_trans)
                    bone.SetTranScale(part.init);
    }

    protected override void OnLateUpdate()
    {
        foreach (var part in m_PartInfos)
        {
            foreach (var bone in part.influenced_bone_trans)
                bone.Hold();
            if (part.real_bone)
                foreach (var bone in part.bone_trans)
                    bone.Hold();
        }
    }

    [Authored]
    public sealed class BoneAdjustInfo
    {
        public Transform? bone_tran;
        public Transform? bone_adjust;
    }

    /// <summary>One part of the figure.</summary>
    [Authored]
    public sealed class PartInfo
    {
        public float scale = 1;
        public int type = -1;

        /// <summary>The scale that its bones begin with.</summary>
        public float init = 1;

        /// <summary>Its bones are kept scaled against the clips.</summary>
        public bool real_bone = true;
        public List<BoneTranInfo> bone_trans = [];
        public List<InfluencedBoneTranInfo> influenced_bone_trans = [];

        public void SetScale(float scale, float offset)
        {
            if (scale == this.scale)
                return;
            this.scale = scale;
            foreach (var bone in bone_trans)
                bone.SetTranScale(scale);
            foreach (var bone in influenced_bone_trans)
                bone.SetTranOffset(scale, offset);
        }
    }

    /// <summary>A bone that is scaled along some of its axes.</summary>
    [Authored]
    public sealed class BoneTranInfo
    {
        public bool set_x = true, set_y = true, set_z = true;
        public Transform? bone_tran;
        public Vector3 m_ScaleVec3 = Vector3.One;

        public void SetTranScale(float scale)
        {
            m_ScaleVec3 = new Vector3(set_x ? scale : 1, set_y ? scale : 1, set_z ? scale : 1);
            Hold();
        }

        public void Hold() => bone_tran.OrNull()?.LocalScale = m_ScaleVec3;
    }

    /// <summary>A bone that is moved between two places while its part is scaled.</summary>
    [Authored]
    public sealed class InfluencedBoneTranInfo
    {
        public bool set_x = true, set_y = true, set_z = true;
        public Vector3 min_vec3, max_vec3;
        public Transform? bone_tran;
        public Vector3 m_Vec;
        public float m_Scale = 1;

        private Vector3 m_OwnPlace;

        public void SetTranOffset(float scale, float offset)
        {
            // There may be no clip that moves this bone back, so its own place is kept and restored.
            if (bone_tran.IsAlive() && m_Scale == 1)
                m_OwnPlace = bone_tran.LocalPosition;
            else if (bone_tran.IsAlive() && scale == 1)
                bone_tran.LocalPosition = m_OwnPlace;
            m_Vec = Vector3.Lerp(min_vec3, max_vec3, Math.Clamp(offset, 0, 1));
            m_Scale = scale;
        }

        public void Hold()
        {
            if (m_Scale == 1 || !bone_tran.IsAlive())
                return;
            var posed = bone_tran.LocalPosition;
            bone_tran.LocalPosition = new Vector3(set_x ? m_Vec.X : posed.X, set_y ? m_Vec.Y : posed.Y, set_z ? m_Vec.Z : posed.Z);
        }
    }
}
