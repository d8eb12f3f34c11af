/*
 * Checks that PlatformBridge finds classes offered by name, calls their methods by reflection-like
 * lookup, and passes messages to scene objects. Phone plays the platform's side of the calls;
 * Receiver collects the texts that Send brings to a named object, which arrive only when FrameLoop
 * runs a frame.
 */
using Engine;
using Engine.Device;

namespace Tests;

public sealed class PlatformBridgeTests
{
    public sealed class Phone
    {
        public static int Level = 7;

        public static string Join(string first, string? second) => first + second;

        public long Free(long bytes, bool half) => half ? bytes / 2 : bytes;

        public Phone Self() => this;

        public int Fail() => throw new InvalidOperationException("out of paper");
    }

    private sealed class Receiver : Component
    {
        public readonly List<string> Heard = [];

        [Callable]
        public void OnAnswer(string text) => Heard.Add(text);
    }

    [Fact]
    public void CallsFindTheirMethodByNameAndArguments()
    {
        PlatformBridge.Offer("test.Phone", typeof(Phone));
        PlatformObject phone = PlatformBridge.Create("test.Phone");

        // The int 10 has to be widened to the method's long, and half of it is 5.
        Assert.Equal(5, phone.Call<long>("Free", 10, true));
        // A result that is no simple value comes back wrapped as a PlatformObject, on which
        // further calls work.
        Assert.Equal(10, phone.Call<PlatformObject>("Self").Call<long>("Free", 10L, false));
        Assert.Equal("a", PlatformBridge.CallStatic<string>("test.Phone", "Join", "a", null));
        Assert.Equal(7, PlatformBridge.ReadStatic<int>("test.Phone", "Level"));

        // In turn: an unknown class, a name in the wrong case, a text for a number, a wrong result
        // type, a method inherited from object, and a missing field.
        Action[] wrong =
        [
            () => PlatformBridge.Create("test.Other"),
            () => phone.Call("free", 10, true),
            () => phone.Call("Free", "10", true),
            () => phone.Call<string>("Free", 10, true),
            () => phone.Call("GetHashCode"),
            () => PlatformBridge.ReadStatic<int>("test.Phone", "Missing"),
        ];
        Assert.All(wrong, call => Assert.Throws<PlatformException>(call));
        Assert.Contains("out of paper", Assert.Throws<PlatformException>(() => phone.Call<int>("Fail")).Message);
    }

    [Fact]
    public void AnswersFromAnyThreadReachTheNamedObjectInOrder()
    {
        FrameLoop.Reset();
        var receiver = new SceneObject("(answers)").AddComponent<Receiver>();
        var thread = new Thread(() =>
        {
            PlatformBridge.Send("(answers)", "OnAnswer", "1");
            // A message to a name that no object bears is dropped and must not hold up the next
            // one.
            PlatformBridge.Send("(nobody)", "OnAnswer", "lost");
            PlatformBridge.Send("(answers)", "OnAnswer", "");
        });
        thread.Start();
        thread.Join();

        // The thread has ended, so all messages are sent, yet none may arrive before a frame runs.
        Assert.Empty(receiver.Heard);
        FrameLoop.RunFrame(0.02);
        Assert.Equal(["1", ""], receiver.Heard);
    }
}
