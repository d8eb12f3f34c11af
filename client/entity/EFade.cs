namespace Client.Entity;

/// <summary>What becomes of a character's alpha.</summary>
public enum EFade
{
    None,
    In,

    /// <summary>It becomes a fake at the end.</summary>
    Out,

    /// <summary>It fades out and then leaves the scene.</summary>
    OutAndLeave,

    /// <summary>It is fully transparent, and whatever shows it next must fade it in.</summary>
    Gone,

    /// <summary>It was made transparent at once, without a fade, and is as good as gone until it is given an alpha again.</summary>
    Transparent,
}
