namespace Client.Config;

/// <summary>The documents of fixed texts; each is named like its member.</summary>
public enum EStaticStringType
{
    static_string = 0,
    static_string_common = 1,
    static_string_skill = 2,
}
