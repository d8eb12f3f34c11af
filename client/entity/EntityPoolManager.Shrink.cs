/*
 * Lets callers ask the pool to shrink; nothing is reported back.
 */
namespace Client.Entity;

public sealed partial class EntityPoolManager
{
    public void ShrinkEntityPool() { }
}
