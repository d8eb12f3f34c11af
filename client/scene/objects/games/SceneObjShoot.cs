using System.Numerics;

namespace Client.Scene;

/// <summary>A shooting game: scripts name a point, and a projectile flies there from a fixed place. Projectiles are reused.</summary>
public sealed class SceneObjShoot : Component
{
    /// <summary>The largest number of projectiles in flight.</summary>
    public const int m_ShootMax = 10;

    private static readonly List<SceneObjShoot> sSceneMultiList = [];

    [Authored] public int m_Id;
    [Authored] public float m_MoveSpeed = 80;
    [Authored] public float m_HideDistance = 80;

    /// <summary>The place from which the projectiles start.</summary>
    [Authored] public Transform? m_StartTran;

    /// <summary>Seconds between two shots.</summary>
    [Authored] public float m_Cd = 1;

    /// <summary>The effect and the sound of a hit.</summary>
    [Authored] public string m_DieFxName = "";
    [Authored] public int m_DieAudioId;

    /// <summary>The template of the projectiles, with a trigger.</summary>
    [Authored] public SceneObject? m_CloneObj;

    /// <summary>The layers of the targets.</summary>
    [Authored] public int m_Layer = SceneLayers.User;

    private readonly Queue<SceneObjShootItem> mObjCache = [];
    private readonly List<SceneObjShootItem> mObjActive = [];
    private double m_CdTimer = double.NegativeInfinity;

    public static SceneObjShoot? GetShootGameById(int id) => sSceneMultiList.Find(game => game.m_Id == id);

    public static float GetShootGameCdById(int id) => GetShootGameById(id)?.m_Cd ?? 0;

    protected override void OnEnabled() => sSceneMultiList.Add(this);

    protected override void OnDisabled() => sSceneMultiList.Remove(this);

    protected override void OnUpdate()
    {
        if (m_MoveSpeed == 0)
            return;
        for (int i = mObjActive.Count - 1; i >= 0; i--)
            if (mObjActive[i].m_Die)
            {
                mObjCache.Enqueue(mObjActive[i]);
                mObjActive.RemoveAt(i);
            }
    }

    /// <summary>Fires at a point, unless the last shot was too recent or too many projectiles are in flight.</summary>
    public void Shoot(Vector3 end)
    {
        if (!m_CloneObj.IsAlive() || !m_StartTran.IsAlive() || Time.Now - m_CdTimer < m_Cd)
            return;
        m_CdTimer = Time.Now;
        if (mObjActive.Count >= m_ShootMax)
            return;

        var projectile = mObjCache.TryDequeue(out var idle) ? idle : NewProjectile(m_CloneObj);
        mObjActive.Add(projectile);
        (projectile.m_Speed, projectile.m_HideDis, projectile.m_Layer) = (m_MoveSpeed, m_HideDistance, m_Layer);
        projectile.Launch(m_StartTran.Position, end);
    }

    private SceneObjShootItem NewProjectile(SceneObject template)
    {
        var projectile = template.Copy(Transform).AddComponent<SceneObjShootItem>();
        (projectile.m_DieFx, projectile.m_DieAudio) = (m_DieFxName, m_DieAudioId);
        return projectile;
    }
}
