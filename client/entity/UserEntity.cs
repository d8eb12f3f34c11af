namespace Client.Entity;

/// <summary>The local player.</summary>
[Pending("entity")]
public sealed partial class UserEntity : PlayerEntity
{
}
