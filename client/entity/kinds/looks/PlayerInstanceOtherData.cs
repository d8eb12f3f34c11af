namespace Client.Entity;

/// <summary>The further wishes for the model of a player, filled by whoever asks <see cref="PlayerInstanceUtils"/> for one.</summary>
public sealed class PlayerInstanceOtherData
{
    public const int KeepLayer = -1;

    public EActorPriorityType priorityType = EActorPriorityType.EActorPriority_Player;
    public bool use_fake;

    /// <summary>For the model, its weapons and its effects.</summary>
    public int layer = KeepLayer;

    /// <summary>Only the occupation's first clip is loaded with the model.</summary>
    public bool avatar;
    public int specId;

    /// <summary>Cleared for a weapon that the table does not know.</summary>
    public bool is_show_weapon = true;

    /// <summary>The finer meshes, where the device allows them.</summary>
    public bool user_high = true;

    /// <summary>When not empty, the clips that are loaded with the model.</summary>
    public List<string>? pre_anis;

    /// <summary>The weapon is on show in a panel: its clips for that are loaded too, and no default stands in for it.</summary>
    public bool is_ui_weapon;
    public EFxType fx_type = EFxType.EFx_User;

    /// <summary>Receives the weapon's models and effects. Made when there is none.</summary>
    public PlayerWeaponData? player_weapon;

    /// <summary>Each part takes the material that its model row lists under <see cref="mesh_mat_type"/>.</summary>
    public bool mesh_use_mat;
    public int mesh_mat_type = -1;

    /// <summary>When not empty, the material of every part.</summary>
    public string materialName = "";
    public bool in_ui;
}
