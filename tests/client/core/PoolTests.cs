/*
 * Checks the containers that keep objects for reuse: the component pool, QuickList and
 * CommonCounter. The pool takes a component back with AddToCache, and it can be handed out again
 * only after DoUpdate and a new frame. The other two are driven directly, and their sizes and
 * return values are compared.
 */
using Client.Core;
using Engine;
using Engine.Physics;
using Solen.Common.Utility;

namespace Tests;

public sealed class PoolTests
{
    private readonly ComponentPoolManager _pools = new();

    public PoolTests() => FrameLoop.Reset();

    public sealed class Marker : Component;

    [Fact]
    public void AComponentComesBackCleanAndNotInTheSameFrame()
    {
        var marker = _pools.GetPooled<Marker>();
        Assert.False(marker.Owner.IsActive);
        marker.Owner.SetActive(true);
        marker.Owner.Name = "in use";
        marker.Owner.AddComponent<BoxCollider>();
        marker.Transform.SetParent(new SceneObject("elsewhere").Transform, false);
        marker.Transform.LocalPosition = new(1, 2, 3);

        // Handing the same marker in twice must store it once, or two later callers would share
        // it.
        _pools.AddToCache(marker);
        _pools.AddToCache(marker);
        Assert.NotSame(marker, _pools.GetPooled<Marker>());

        _pools.DoUpdate(0);
        FrameLoop.RunFrame(0.02);
        Assert.Same(marker, _pools.GetPooled<Marker>());
        Assert.NotSame(marker, _pools.GetPooled<Marker>());
        // The count of 2 shows that the added collider is gone, while name, parent and position
        // are those of a pooled object again.
        Assert.Equal((2, "Marker", "Marker_Pool", default), (marker.Owner.ComponentCount, marker.Name, marker.Transform.Parent!.Name, marker.Transform.LocalPosition));
    }

    [Fact]
    public void AFullPoolDestroysWhatComesBack()
    {
        // The markers are all fetched before any is returned, so they are 105 different ones. The
        // pool keeps 101 and destroys four.
        var markers = Enumerable.Range(0, 105).Select(_ => _pools.GetPooled<Marker>()).ToArray();
        foreach (var marker in markers)
        {
            _pools.AddToCache(marker);
            _pools.DoUpdate(0);
        }
        Assert.Equal(101, markers.Count(marker => marker.IsAlive()));
    }

    [Fact]
    public void AQuickListGrowsAndGivesItsOwnStorage()
    {
        var list = new QuickList<int>(3) { size = 0 };
        for (int i = 0; i < 4; i++)
            list.Add(i);
        // The fourth number no longer fits the three places, and the storage grows straight to 32.
        Assert.Equal(32, list.buffer!.Length);
        list.Insert(1, 9);
        // An index past the end appends, and RemoveAt past the end does nothing. The list goes
        // from 0 9 1 2 3 to 0 9 1 2 3 7, then loses the 2.
        list.Insert(50, 7);
        Assert.True(list.Remove(2));
        list.RemoveAt(77);
        // ToArray cuts the storage to size and returns that very array, so writing to the result
        // changes the list.
        Assert.Same(list.ToArray(), list.buffer);
        Assert.Equal([0, 9, 1, 3, 7], list.buffer);
    }

    [Fact]
    public void ACounterDestroysSurplusObjectsButKeepsOtherValues()
    {
        var objects = new CommonCounter<string, object> { maxLimitCnt = 2 };
        SceneObject first = new("1"), second = new("2"), third = new("3");
        objects.AddCountRef("a", first, autoDestory: true);
        objects.AddCountRef("a", first, autoDestory: true);
        // The count is 2 because the first object, added twice, is held once.
        Assert.Equal(2, objects.AddCountRef("a", second, autoDestory: true));
        Assert.Equal(2, objects.AddCountRef("a", third, autoDestory: true));
        Assert.False(third.IsAlive());
        // A text cannot be destroyed like a scene object, so it is kept even beyond the limit of
        // 2.
        Assert.Equal(3, objects.AddCountRef("a", "a text", autoDestory: true));
        Assert.Equal("a text", objects.PopValue("a"));
        Assert.Equal(1, objects.RemoveValue("a", first));
        // The key disappears together with its last value.
        Assert.Equal(0, objects.RemoveValue("a", second));
        Assert.Empty(objects.GetAllKeys());
    }
}
