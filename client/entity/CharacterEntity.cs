/*
 * Adds flight, riding, scale and audio answers to the base entity; of these answers only
 * IsTransformNpc can be overridden.
 */
namespace Client.Entity;

/// <summary>Anything in the scene that lives.</summary>
[Pending("entity")]
public partial class CharacterEntity : BaseEntity
{
    public bool isFlying => false;

    public bool isRiding => false;

    public virtual bool IsTransformNpc() => false;

    public float trafficCameraPivotOffsetY;

    public float attachFxScale => 1;

    public int audioSetMode => 0;
}
