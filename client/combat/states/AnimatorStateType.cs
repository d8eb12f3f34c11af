namespace Client.Combat;

/// <summary>The kinds of state objects.</summary>
public enum AnimatorStateType
{
    Basic = 0,
    Hit_Special = 1,
    Dead = 2,
}
