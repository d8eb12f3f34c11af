namespace Client.UI;

/// <summary>Owns the settings of all that is shown over heads.</summary>
[Pending("ui/framework/headinfo")]
public sealed partial class HeadInfoManager : Singleton<HeadInfoManager>
{
    public float GetDefaultHeight(EEntityType entityType) => 0;

    public void ShowHeadInfo(int srcID, int targetID, int fightDamageType, long hurt, long currentHp, int headInfoType, string? screen_effect, long absorb,
        long campId, int buffEffect, int specialId) { }

    public float head_icon_factor => 30;

    public SceneObject? CreateSceneBubble(float pos_x, float pos_y, float pos_z, string? content) => null;
}
