/*
 * Walks through login, the making of two characters and the removal of one, and back to the login
 * form, by pointer and typing. Idle comes before the first press, for it measures a screen that
 * nobody touches. The later stages build on each other: the account typed in Enter opens the book,
 * CreateRole fills it, and RemoveRole expects just those two characters. Names reads the book from
 * the panel and tells CreateRole and RemoveRole when a change has arrived.
 */
using System.Collections;
using System.Numerics;
using Client.Core;
using Client.Script;
using Client.UI;
using Engine;
using Engine.UI;
using Sample.Server;

namespace Watched.Road;

/// <summary>A player's first road: the game starts, they log in, make two characters, let one go, and return to the login screen.</summary>
public sealed class LoginRoadScene : ClientScene
{
    protected override IEnumerator Steps()
    {
        yield return ReachLogin();
        yield return Watch.Seconds(2);
        yield return Watch.Picture("1-login");
        yield return Idle();
        yield return ChooseServer();
        yield return Enter();
        yield return CreateRole("云中鹤", "4-first-role");
        yield return CreateRole("苏晚晴", "5-two-roles");
        yield return RemoveRole();
        yield return Press("SelectPlayerPanel/Back");
        yield return WaitFor("LoginPanel/Form");
        yield return Watch.Seconds(0.5);
        yield return Watch.Picture("8-back");
        Watch.Check(Find("LoginPanel/Form/Account")!.GetComponent<InputField>()!.Text == "wanderer", "the account's name should stay");
    }

    // Now and then a frame is charged with the runtime's own work, as when optimised code takes over or a collection ends.
    // So a quiet stretch is looked for: whatever the game allocates again and again leaves none.
    private IEnumerator Idle()
    {
        // The loop ends after 120 quiet frames in a row, or after 600 frames in all.
        const int QuietFrames = 120, MostFrames = 5 * QuietFrames;
        int quiet = 0;
        // The list gets its full capacity at once, since growing it during the loop would allocate
        // and spoil the very frames that are measured.
        var taken = new List<(long Frame, long Bytes)>(MostFrames);
        for (int i = 0; i < MostFrames && quiet < QuietFrames; i++)
        {
            yield return null;
            // One frame that allocates sets the count back to zero: 100 quiet frames, one with 32
            // bytes and 120 quiet ones end the loop after 221 frames.
            quiet = FrameMeter.BytesAllocated == 0 ? quiet + 1 : 0;
            // The bytes are noted under the frame before the present one, as the meter is read
            // after the yield has let a new frame begin.
            if (quiet == 0)
                taken.Add((Time.Frame - 1, FrameMeter.BytesAllocated));
        }
        Watch.Check(quiet == QuietFrames, $"an idle login screen should allocate nothing, but it does (frame, bytes): {string.Join(" ", taken.TakeLast(10))}");
    }

    private IEnumerator ChooseServer()
    {
        yield return Press("LoginPanel/Form/Server");
        yield return Watch.Picture("2-servers");
        yield return Press("LoginPanel/Servers/Window/Server2");
        Watch.Check(TextOf("LoginPanel/Form/Server/Name") == "蓬莱岛", "the chosen server should stand in the form");
    }

    private IEnumerator Enter()
    {
        yield return Press("LoginPanel/Form/Enter");
        // Any text will do here, for only its presence is checked and not its words.
        Watch.Check(TextOf("LoginPanel/Form/Message").Length > 0, "without an account the panel should say what is missing");
        yield return Press("LoginPanel/Form/Account");
        yield return Watch.Type("wanderer");
        yield return Press("LoginPanel/Form/Enter");
        // The account is new, so the book opens with no character in it, and CreateRole starts
        // from its Create button.
        yield return WaitFor("SelectPlayerPanel/Book");
        yield return Watch.Picture("3-no-roles");
    }

    /// <summary>
    /// Expects the book to be open and leaves it open, so that it can be called again for the next
    /// character. The second argument names the picture taken of the finished list.
    /// </summary>
    private IEnumerator CreateRole(string name, string picture)
    {
        yield return Press("SelectPlayerPanel/Book/Create");
        yield return WaitFor("CreatePlayerPanel/Window");
        yield return Press("CreatePlayerPanel/Window/Name");
        yield return Watch.Type(name);
        yield return Watch.Picture("form");
        yield return Press("CreatePlayerPanel/Window/Done");
        // The names are read anew at each try, so the wait ends when the book is back and the new
        // entry stands in it.
        yield return Watch.Require(() => IsThere("SelectPlayerPanel/Book") && Names().Contains(name), $"{name} in the list should come");
        yield return Watch.Picture(picture);
    }

    private IEnumerator RemoveRole()
    {
        // Role1 is the character made first, as the name left over at the end shows.
        yield return Press("SelectPlayerPanel/Book/Role1");
        yield return Press("SelectPlayerPanel/Book/Remove");
        yield return Watch.Picture("6-question");
        yield return Press("SelectPlayerPanel/Question/Window/Yes");
        // After the first Yes the character can still be recovered. Only the second round of
        // Remove and Yes takes it out of the list.
        yield return WaitFor("SelectPlayerPanel/Book/Recover");
        yield return Watch.Picture("7-leaving");
        yield return Press("SelectPlayerPanel/Book/Remove");
        yield return Press("SelectPlayerPanel/Question/Window/Yes");
        // The whole sequence is compared, so a leftover entry or a wrong name keeps the wait
        // going.
        yield return Watch.Require(() => Names().SequenceEqual(["苏晚晴"]), "one character less should come");
    }

    /// <summary>
    /// Looks at the places 1 to 4 and passes over those that are missing: with Role1 and Role3
    /// present it gives two names. The query is lazy and reads the panel whenever it is run
    /// through.
    /// </summary>
    private static IEnumerable<string> Names()
        => Enumerable.Range(1, 4).Where(i => IsThere($"SelectPlayerPanel/Book/Role{i}")).Select(i => TextOf($"SelectPlayerPanel/Book/Role{i}/Name"));
}
