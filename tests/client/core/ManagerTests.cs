/*
 * Checks the life of the manager singletons and the fixed order in which they run. Small private
 * managers show creation, renewal and failure, while two reflection tests compare the classes of
 * the game assembly with the lists in ManagerOrder. A new manager that is missing from its list
 * makes one of those two fail and is named in the message.
 */
using Client.Core;
using Engine;
using Solen.Common.Utility;

namespace Tests;

public sealed class ManagerTests
{
    private sealed class Curious : ComponentSingleton<Curious>
    {
        public static int Made;

        /// <summary>
        /// The instance must be known before OnInit runs, or asking for it here would start a
        /// second creation.
        /// </summary>
        protected override void OnInit()
        {
            Made++;
            Assert.Same(this, GetInstance());
        }
    }

    private sealed class Broken : Singleton<Broken>
    {
        public override void OnUpdate(float deltaTime) => throw new InvalidOperationException("on purpose");
        public override void Clear() => throw new InvalidOperationException("on purpose");
    }

    private sealed class Late : Singleton<Late>
    {
        public int Updates, Clears;

        protected override void OnInit() => Assert.Same(this, GetInstance());
        public override void OnUpdate(float deltaTime) => Updates++;
        public override void Clear() => Clears++;
    }

    [Fact]
    public void AComponentManagerMayAskForItselfAndIsMadeAgainWhenItWasDestroyed()
    {
        FrameLoop.Reset();
        Curious.Made = 0;
        var first = Curious.GetInstance();
        first.Owner.DestroyNow();
        Assert.NotSame(first, Curious.GetInstance());
        Assert.Equal(2, Curious.Made);
    }

    [Fact]
    public void AManagerThatFailsKeepsNoOtherFromItsTurn()
    {
        ExpectError("on purpose");
        // The manager list is static, so it is emptied for this test and filled again afterwards.
        var before = BaseManager.s_ManagerList.ToList();
        BaseManager.s_ManagerList.Clear();
        // Broken is asked for before Late, so its exceptions come before Late's turn in both
        // rounds.
        Broken.GetInstance();
        var late = Late.GetInstance();
        BaseManager.UpdateAll(0);
        BaseManager.ClearAll();
        Assert.Equal((1, 1), (late.Updates, late.Clears));
        BaseManager.s_ManagerList.Clear();
        BaseManager.s_ManagerList.AddRange(before);
    }

    /// <summary>Otherwise the order of updates would change with whoever asks first.</summary>
    [Fact]
    public void EveryManagerThatIsUpdatedHasItsPlaceInTheOrder()
    {
        // Each entry is a method of a closed generic base class, and the type argument of that
        // class is the manager itself.
        var listed = ManagerOrder.First.Concat(ManagerOrder.Registered).Select(make => make.Method.DeclaringType!.GetGenericArguments()[0]);
        // Only a class that declares OnUpdate itself is required here; one that merely inherits it
        // passes unlisted.
        var all = typeof(SolenGame).Assembly.GetTypes().Where(type => !type.IsAbstract && type.IsSubclassOf(typeof(BaseManager))
            && type.GetMethod(nameof(BaseManager.OnUpdate))!.DeclaringType == type);
        Assert.Empty(all.Except(listed).Select(type => type.Name));
    }

    [Fact]
    public void EveryComponentManagerHasItsPlaceInTheOrder()
    {
        var listed = ManagerOrder.Components.Select(make => make.Method.DeclaringType!.GetGenericArguments()[0]);
        var all = typeof(SolenGame).Assembly.GetTypes().Where(type => !type.IsAbstract && !type.IsGenericTypeDefinition && IsComponentManager(type));
        Assert.Empty(all.Except(listed).Select(type => type.Name));
    }

    /// <summary>
    /// Looks at the direct parent only, so a class derived from a component manager is not
    /// recognised as one.
    /// </summary>
    private static bool IsComponentManager(Type type)
        => type.BaseType is { IsGenericType: true } parent && parent.GetGenericTypeDefinition() == typeof(ComponentSingleton<>);
}
