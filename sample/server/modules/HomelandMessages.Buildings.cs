/*
 * Lets players place, move and collect buildings in the yard of the shared homeland. A request to
 * place or move goes through Move, which turns the wish into a position on the land and quarter
 * turns, and then Settle, which checks the ground. Settle and CollectBuildings hand a new list to
 * Rebuild, which swaps it in, announces the changed cells and saves. Buildings are not written
 * into _land: TakenCells derives their cells from _buildings, and SendChunk lays them over the
 * blocks that it sends.
 */
using System.Drawing;
using System.Numerics;
using Client.Config;
using Client.Net;
using PBProto;
using Sample.World;
using Solen.Common.Config;
using static Client.Homeland.ChunkConst;
using static PBProto.HOMELAND_MOD_MSGID;

namespace Sample.Server;

// The part for buildings, which stand on whole cells of the yard.
public sealed partial class HomelandMessages
{
    private const int YardArea = 1;
    /// <summary>
    /// How many cells from the yard's level upwards must be free of blocks before a building fits.
    /// This is more than the WallHeight cells that it then occupies.
    /// </summary>
    private const int HighestRoof = 8;

    /// <summary>How many cells above the ground a building occupies. Nobody can climb that high.</summary>
    private const int WallHeight = 3;

    // The number of the message that a building would go beyond the yard or into another building.
    private const int NoRoom = 57100;

    /// <summary>
    /// Computed once from the homeland config when the class is initialised, so a later change of
    /// the config has no effect on it.
    /// </summary>
    private static readonly Rectangle s_yard = FindYard();

    /// <summary>
    /// These buildings stand until saved ones replace them. The list is replaced as a whole and not
    /// changed in place, which lets Rebuild compare the old state with the new one.
    /// </summary>
    private List<KeptBuilding> _buildings = [new(1, 4811, 58.5f, 72.5f, Turns: 3), new(2, 4812, 64.5f, 72.5f, Turns: 3), new(3, 4813, 67.5f, 78.5f, Turns: 0)];

    /// <param name="X">Together with Z, the middle of the building's ground.</param>
    /// <param name="Turns">The direction as quarter turns, starting along x and turning towards z.</param>
    private sealed record KeptBuilding(long Id, int Item, float X, float Z, int Turns);

    private static CfgHomelandConfig Plan => GameData.Document<CfgHomelandConfig>("homeland_config")!;

    private void PlaceBuilding(Player player, PBMsgHomelandPlaceBuildingRequest request)
    {
        // DefaultIfEmpty supplies 0 for an empty yard, so the first id is 1. With 1, 2 and 3
        // standing the next is 4; once 3 is collected, 3 is given out again.
        long id = 1 + _buildings.Select(standing => standing.Id).DefaultIfEmpty().Max();
        var building = Move(new KeptBuilding(id, s_bag.ElementAtOrDefault(request.pos - 1), X: 0, Z: 0, Turns: 0), request.position, request.angle);
        // KindOf must come first, because Settle calls GroundOf, which relies on the item being a
        // building. Other items in the bag, and the 0 for a slot outside it, have no building
        // config and are refused here.
        int refusal = KindOf(building) == null ? Refused : Settle(player, [building]);
        player.Send(MSGID_HOMELAND_PLACE_BUILDING_RESPONSE,
            new PBMsgHomelandPlaceBuildingResponse { return_code = refusal, info = refusal == 0 ? Describe(building) : null });
        // The builder is left out because the response already describes the building.
        if (refusal == 0)
            TellAtHome(MSGID_HOMELAND_BUILDING_CHANGE_NOTIFY, new PBMsgHomelandBuildingChangeNotify { info = Describe(building) }, except: player);
    }

    private void SaveBuildings(Player player, PBMsgHomelandSaveBuildingsRequest request)
    {
        KeptBuilding[] moved =
        [
            .. from standing in _buildings
               let wanted = request.buildings.Find(building => building.building_id == standing.Id)
               where wanted != null
               select Move(standing, wanted.position, wanted.angle),
        ];
        // Fewer matches than wishes means that an id is unknown or occurs twice, for example 1, 1,
        // 2 gives two matches for three wishes. Then nothing is moved.
        int refusal = moved.Length < request.buildings.Count ? Refused : Settle(player, moved);
        if (refusal == 0)
            foreach (var building in moved)
                TellAtHome(MSGID_HOMELAND_BUILDING_CHANGE_NOTIFY, new PBMsgHomelandBuildingChangeNotify { info = Describe(building) });
        player.Send(MSGID_HOMELAND_SAVE_BUILDINGS_RESPONSE, new PBMsgHomelandSaveBuildingsResponse { return_code = refusal });
    }

    private void CollectBuildings(Player player, PBMsgHomelandCollectBuildingRequest request)
    {
        List<KeptBuilding> left = [.. _buildings.Where(standing => !request.building_id.Contains(standing.Id))];
        // One id that matches is enough; unknown ids are passed over.
        bool isRemoved = IsAtHome(player) && left.Count < _buildings.Count;
        player.Send(MSGID_HOMELAND_COLLECT_BUILDING_RESPONSE, new PBMsgHomelandCollectBuildingResponse { return_code = isRemoved ? 0 : Refused });
        if (!isRemoved)
            return;

        Rebuild(left);
        var notice = new PBMsgHomelandCollectBuildingNotify();
        notice.building_id.AddRange(request.building_id);
        TellAtHome(MSGID_HOMELAND_COLLECT_BUILDING_NOTIFY, notice);
    }

    private void TellAtHome(HOMELAND_MOD_MSGID id, WireRecord notice, Player? except = null)
    {
        foreach (Player player in World.Players)
            if (player != except && IsAtHome(player))
                player.Send(id, notice);
    }

    private static KeptBuilding Move(KeptBuilding building, string? position, float angle)
    {
        var place = Vector3.Clamp(CfgUtils.Str2Vec3(position), Vector3.Zero, new Vector3(BlockLand.Size));
        // The mask with 3 brings full and negative turns into 0 to 3: an angle of -π/2 gives -1,
        // which becomes 3, and 2π gives 4, which becomes 0.
        return building with { X = place.X, Z = place.Z, Turns = (int)MathF.Round(angle / (MathF.PI / 2)) & 3 };
    }

    /// <summary>Moves buildings to the places that a player wants. All are moved or none.</summary>
    /// <returns>0, or the number of the message for the player.</returns>
    private int Settle(Player builder, KeptBuilding[] wanted)
    {
        if (!IsAtHome(builder))
            return Refused;

        // The buildings to be moved are taken out first, so their old places don't block them and
        // two can swap. Each is added again after its check, so the wanted places are also tested
        // against each other. _buildings stays untouched until all have passed.
        List<KeptBuilding> standing = [.. _buildings.ExceptBy(wanted.Select(building => building.Id), building => building.Id)];
        foreach (var building in wanted)
        {
            if (FindRefusal(builder, GroundOf(building), standing) is not 0 and var refusal)
                return refusal;
            standing.Add(building);
        }
        Rebuild(standing);
        return 0;
    }

    // Replaces the list of buildings and tells the players which cells have changed. Clients use this to find paths around buildings.
    private void Rebuild(List<KeptBuilding> standing)
    {
        (int X, int Y, int Z)[] before = [.. TakenCells()];
        // TakenCells is lazy and reads _buildings, so the cells before must already be copied into
        // an array when the list is replaced.
        _buildings = standing;
        (int X, int Y, int Z)[] after = [.. TakenCells()];
        // A freed cell shows the land's own block again. Cells that are taken both before and
        // after cause no message.
        foreach (var (x, y, z) in before.Except(after))
            TellBlock(x, y, z, _land.Value[x, y, z]);
        foreach (var (x, y, z) in after.Except(before))
            TellBlock(x, y, z, VoxelObject);
        Save();
    }

    private IEnumerable<(int X, int Y, int Z)> TakenCells()
        => from ground in _buildings.Select(GroundOf)
           from x in Enumerable.Range(ground.X, ground.Width)
           from z in Enumerable.Range(ground.Y, ground.Height)
           from y in Enumerable.Range(BlockLand.Yard, WallHeight)
           select (x, y, z);

    private int FindRefusal(Player builder, Rectangle ground, List<KeptBuilding> others)
    {
        // The yard is checked first, so HasBlocks looks at the land just for ground inside the
        // yard.
        if (!s_yard.Contains(ground) || others.Exists(other => GroundOf(other).IntersectsWith(ground)))
            return NoRoom;
        if (ground.Contains(CellOf(builder.Position)))
            return MsgCodeDefine.HOMELAND_PUT_HEAD;
        // Entities are searched in the builder's own copy of the scene, which exists because
        // Settle has checked IsAtHome.
        bool isTaken = builder.Scene!.Entities.Any(entity => ground.Contains(CellOf(entity.Position))) || HasBlocks(ground);
        return isTaken ? MsgCodeDefine.HOMELAND_PUT_NEAR_NPC : 0;
    }

    private bool HasBlocks(Rectangle ground)
    {
        for (int x = ground.Left; x < ground.Right; x++)
            for (int z = ground.Top; z < ground.Bottom; z++)
                for (int y = BlockLand.Yard; y < BlockLand.Yard + HighestRoof; y++)
                    if (_land.Value[x, y, z] != VoxelInvalid)
                        return true;
        return false;
    }

    /// <summary>
    /// Height plays no part: AnswerPut refuses a block or thing at any level above a building's
    /// ground.
    /// </summary>
    private bool IsUnderRoof(int x, int z) => _buildings.Exists(building => GroundOf(building).Contains(x, z));

    private static Point CellOf(Vector3 position) => new((int)position.X, (int)position.Z);

    private static BuildingModelConfig? KindOf(KeptBuilding building) => Plan.building_config.Find(kind => kind.item_id == building.Item);

    /// <summary>Returns the cells of the ground on which a building stands. The rectangle's y is the land's z.</summary>
    private static Rectangle GroundOf(KeptBuilding building)
    {
        // Null is ruled out by the callers' checks: PlaceBuilding and Restore let in just
        // buildings with a config.
        var kind = KindOf(building)!;
        // An odd number of quarter turns swaps the sides. A building of width 3 and length 5 at X
        // 58.5, Z 72.5 with 3 turns covers x 56 to 60 and z 71 to 73.
        var (columns, rows) = building.Turns % 2 == 0 ? (kind.width, kind.length) : (kind.length, kind.width);
        return new Rectangle((int)(building.X - columns / 2), (int)(building.Z - rows / 2), (int)columns, (int)rows);
    }

    private static Rectangle FindYard()
    {
        // The area's start is relative to the grid's, so both are added to get cells of the land.
        var (grid, yard) = (Plan.grid!, Plan.area_config.Find(area => area.area_id == YardArea)!);
        return new Rectangle((int)(grid.start_pos_x + yard.start_x), (int)(grid.start_pos_z + yard.start_z), (int)yard.width, (int)yard.length);
    }

    /// <summary>
    /// Builds the client's view of a building. The height comes from the grid, as none is stored,
    /// and the invariant format keeps a decimal point in every culture. In a grid 20 cells wide,
    /// the cell at x 2, z 1 from its start gets the number 2 + 1 + 1 * 20 = 23.
    /// </summary>
    private static HomelandBuildingInfo Describe(KeptBuilding building)
    {
        var (grid, ground) = (Plan.grid!, GroundOf(building));
        var info = new HomelandBuildingInfo
        {
            building_id = building.Id, item_id = building.Item, angle = building.Turns * MathF.PI / 2,
            position = FormattableString.Invariant($"[{building.X},{grid.start_pos_y},{building.Z}]"),
        };

        // The cells of the grid are numbered from 1, along x first.
        for (int x = ground.Left - (int)grid.start_pos_x; x < ground.Right - (int)grid.start_pos_x; x++)
            for (int z = ground.Top - (int)grid.start_pos_z; z < ground.Bottom - (int)grid.start_pos_z; z++)
                info.use_indexids.Add(x + 1 + z * grid.grid_count_x);
        return info;
    }
}
