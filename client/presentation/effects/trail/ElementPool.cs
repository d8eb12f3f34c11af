/*
 * Keeps released Element objects on a stack, so that Get hands out the one released last and
 * creates a new one when the stack is empty.
 */
namespace Zk.Trail;

/// <summary>The unused <see cref="Element"/> objects of one trail.</summary>
public sealed class ElementPool(int count)
{
    private readonly Stack<Element> m_Stack = new(Enumerable.Range(0, count).Select(static _ => new Element()));

    public int CountAll { get; private set; } = count;

    public int CountInactive => m_Stack.Count;

    public int CountActive => CountAll - CountInactive;

    public Element Get()
    {
        if (m_Stack.TryPop(out var free))
            return free;
        // Counted here so that CountActive stays right: a third Get from a pool of 2 gives 3 - 0 =
        // 3.
        CountAll++;
        return new Element();
    }

    public void Release(Element element)
    {
        if (m_Stack.TryPeek(out var top) && top == element)
            Log.Error("Internal error. Trying to destroy object that is already released to pool.");
        else
            m_Stack.Push(element);
    }
}
