/*
 * Loads a small server list and follows how its zones fill, first with the player's own servers
 * and then with recommended ones, and which login address the active server gets.
 */
using Client.Config;

namespace Tests;

public sealed class ServerListTests
{
    private const string List = """
        <svr_list version="7" random_cnt="3" all_closed="0" login_url="http://default">
          <server_zone zone_id="1" zone_type="0">
            <server server_id="11" server_state="3" login_url="http://own" />
            <server server_id="12" server_state="3" />
            <server server_id="13" server_state="hot" />
            <server server_id="14" server_state="3" />
            <server server_id="15" server_state="3" />
          </server_zone>
          <server_zone zone_id="2" zone_type="1"><server server_id="21" /></server_zone>
          <server_zone zone_id="3" zone_type="2" />
          <server_zone zone_id="4" zone_type="3" />
        </svr_list>
        """;

    [Fact]
    public void ZonesFillFromTheOpenServers()
    {
        // The state "hot" of server 13 is what gets reported, and the server is missing from the
        // recommended ones below.
        ExpectError("is no number");
        var list = ServerZoneList.LoadXml(List)!;
        list.UpdateMyServers(["12", "21", "013"]);
        Assert.Equal([12, 21], list.GetFirstServerInfoListInZone(3)!.Select(server => server.ServerID));

        list.UpdateRecommendedServers();
        int[] recommended = [.. list.GetFirstServerInfoListInZone(2)!.Select(server => server.ServerID)];
        Assert.Contains(recommended[0], new[] { 11, 12, 14 });
        // One of the first three usable servers, as many as random_cnt says, moves to the front
        // and the rest keep their order: with 12 chosen the list is 12, 11, 14, 15.
        Assert.Equal(new[] { 11, 12, 14, 15 }.Where(id => id != recommended[0]), recommended[1..]);

        list.SetActiveServer(11);
        Assert.Equal("http://own", list.ActiveLoginAddr);
        list.SetActiveServer(21);
        // Server 21 has no login_url of its own, so the one of the whole list applies.
        Assert.Equal("http://default", list.ActiveLoginAddr);
        list.UpdateZoneList(1);
        list.SetActiveServer(99);
        Assert.Equal(21, list.ActiveServerID);
    }
}
