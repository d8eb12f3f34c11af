/*
 * Hands the Android kit an activity written for these tests and checks which of its methods are
 * called and with what. The constructor puts the activity on the bridge before it creates the kit,
 * and sets the flag for the flavour under test. Orders, Logins and Others note a few of the
 * arguments, enough to tell remembered values from fresh ones. Bridge and flag are static, so
 * Dispose restores them.
 */
using Client.Platform;
using Engine.Device;

namespace Tests;

/// <summary>The publisher's kit in its second flavour, which takes single texts.</summary>
public sealed class PublisherKitTests : IDisposable
{
    /// <summary>
    /// Read by a field initialiser, which runs before the constructor replaces the bridge's
    /// activity.
    /// </summary>
    private readonly PlatformObject? _activityBefore = PlatformBridge.Activity;
    private readonly Activity _activity = new();
    private readonly SDKInterfaceAndroid _kit;

    public PublisherKitTests()
    {
        PlatformBridge.Activity = new PlatformObject(_activity);
        _kit = new SDKInterfaceAndroid();
        SDKCallback._aar = true;
    }

    public void Dispose()
    {
        SDKCallback._aar = false;
        PlatformBridge.Activity = _activityBefore;
    }

    [Fact]
    public void AnOrderHoldsNothingOfTheOneBefore()
    {
        ExpectError("order that cannot be read");
        _kit.Pay("""{ "payRmb": 648, "uid": "7", "productId": "gold", "roleName": "A" }""");
        _kit.Pay("{ not readable");
        _kit.Pay("""{ "payRmb": 6, "productId": "tea" }""");

        // The unreadable order makes no call. The last one shows empty places for uid and name,
        // since 7 and A belong to the first order.
        Assert.Equal(["648 7 A gold", "6   tea"], _activity.Orders);
    }

    [Fact]
    public void ARolesReportMayLeaveOutWhatHasNotChanged()
    {
        _kit.SubmitGameData("""{ "opType": 2, "roleId": 5, "roleName": "A", "roleLevel": 10, "level": 99 }""");
        // Leaves out id and name, which are taken from the report before, and gives opType as a
        // text, which counts like the number.
        _kit.SubmitGameData("""{ "opType": "2", "roleLevel": 11 }""");
        // This type of report does not lead to SDKLoginGame, so two entries are expected from
        // three calls.
        _kit.SubmitGameData("""{ "opType": 4, "roleLevel": 12 }""");

        Assert.Equal(["5 A 10", "5 A 11"], _activity.Logins);
    }

    [Fact]
    public void ACallForHelpAndTheEndOfTheGuideNameTheRoleThatIsKnown()
    {
        _kit.SubmitGameData("""{ "opType": 2, "serverId": 3, "roleId": 5, "roleName": "A", "roleLevel": 10 }""");
        // The guide's end takes its level from "level", so 12 is noted and not 99, whereas a
        // role's report reads roleLevel and ignores level.
        _kit.OnRoleFinishGuide("""{ "level": 12, "roleLevel": 99 }""");
        _kit.OpenKefu("");
        // A given sid replaces the known server 3 for this call; role and name still come from the
        // report.
        _kit.OpenKefu("""{ "sid": 4 }""");

        Assert.Equal(["guide 5 A 12", "help 3 5 A", "help 4 5 A"], _activity.Others);
    }

    [Fact]
    public void AReportWithAWrongNumberIsNotSentAndSpoilsNoLaterOne()
    {
        _kit.SubmitGameData("""{ "opType": 2, "roleId": 5, "roleName": "A", "roleLevel": 10 }""");
        // The name B stands before the number that fails to parse, yet it must not be remembered:
        // the next report still says A.
        Assert.Throws<FormatException>(() => _kit.SubmitGameData("""{ "opType": 2, "roleName": "B", "roleSum": "many" }"""));
        _kit.SubmitGameData("""{ "opType": 2, "roleLevel": 11 }""");

        Assert.Equal(["5 A 10", "5 A 11"], _activity.Logins);
    }

    /// <summary>
    /// Its methods are called by name through the bridge, so names, parameter order and the text
    /// type of each parameter have to match the kit's calls.
    /// </summary>
    public sealed class Activity
    {
        public List<string> Orders { get; } = [];

        public List<string> Logins { get; } = [];

        public List<string> Others { get; } = [];

        public void SDKPay(string rmb, string uid, string name, string product, string productName, string role, string server, string order, string callback,
            string extra1, string extra2, string serverName, string level, string purchase) => Orders.Add($"{rmb} {uid} {name} {product}");

        public void SDKLoginGame(string gid, string server, string role, string name, string serverName, string level, string balance, string party, string vip,
            string power, string created, string levelled) => Logins.Add($"{role} {name} {level}");

        /// <summary>
        /// Takes the same twelve texts as SDKLoginGame; the word in front tells the two kinds of
        /// call apart in the notes.
        /// </summary>
        public void gameTutorial(string gid, string server, string role, string name, string serverName, string level, string balance, string party, string vip,
            string power, string created, string levelled) => Others.Add($"guide {role} {name} {level}");

        public void helpService(string gid, string server, string role, string name) => Others.Add($"help {server} {role} {name}");
    }
}
