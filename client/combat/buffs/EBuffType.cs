namespace Client.Combat;

/// <summary>The kinds of buffs that the client acts on. The tables have many more.</summary>
public enum EBuffType
{
    BUFF_TYPE_EFFECT = 4,
    BUFF_TYPE_TRANSFORMER = 13,
    BUFF_TYPE_CHANGE_ATTACK_RANGE = 17,
    BUFF_TYPE_TAUNT_PLAYER = 47,
    BUFF_TYPE_COLLIDER = 56,
    BUFF_TYPE_CHANGE_SKILL = 59,
    BUFF_TYPE_COEXIST_SKILL = 70,
}
