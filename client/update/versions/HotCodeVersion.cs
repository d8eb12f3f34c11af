namespace Client.Config;

/// <summary>The version of the scripts that the installed package came with.</summary>
public partial class HotCodeVersion
{
    /// <summary>The version as one number, without the submit number.</summary>
    public int HotCodeVersionInt => Major * 10_000 + Minor * 100 + Binary;

    public string HotCodeVersionStr => $"{Major}.{Minor}.{Binary}.{Submit}";
}
