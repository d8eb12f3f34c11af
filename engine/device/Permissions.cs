namespace Engine.Device;

/// <summary>The permissions of the program. On a desktop everything is allowed.</summary>
public static class Permissions
{
    public static bool Has(string permission) => true;

    public static void Request(string permission)
    {
    }
}
