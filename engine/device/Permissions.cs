namespace Engine.Device;

/// <summary>What the system lets the program do. A desktop user's programs may do what the user may, so all is granted.</summary>
public static class Permissions
{
    public static bool Has(string permission) => true;

    public static void Request(string permission)
    {
    }
}
