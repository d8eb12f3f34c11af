/*
 * Fills the bundles with whole models, in contrast to the player parts that are made separately.
 * Make creates one CastBundles, whose materials the models share, and passes it to the helpers.
 * AddWithClips adds a creature and its own animations, and AddBeast also makes it fade near the
 * camera.
 */
using Engine;
using Sample.Characters;
using Tools.Builder;

namespace Sample.Content.Cast;

/// <summary>Creates the complete models and their animations: people, monsters, pets, mounts, jewellery and objects.</summary>
public sealed class CreaturesMaker : IContentMaker
{
    public string OwnFolder => "cast";

    public IEnumerable<string> Sources => ["../characters"];

    public void Make(PackageDraft package)
    {
        var bundles = new CastBundles(package, "creatures");
        foreach (var person in Townsfolk.All)
        {
            var model = bundles.AddCreature(person);
            ModelComponents.AddGlance(model);
            ModelComponents.AddNearFade(model, person.Height);
        }

        foreach (var thing in Props.All.Concat(Finery.Trinkets))
            bundles.AddCreature(thing);
        // These clips are stored once in a common folder, made for the one rig of ThingMoves.
        bundles.AddClips(ThingMoves.Folder, ThingMoves.Rig, ThingMoves.All);

        AddBeast(bundles, Beasts.Boar(), Beasts.BoarFrame.Moves());
        AddBeast(bundles, Beasts.Mushroom(), Beasts.MushroomFrame.Moves());
        AddBeast(bundles, Beasts.Fox("fox", coat: 0xE08038, tips: 0x483030, Iris.Amber), Beasts.FoxFrame.Moves());
        // The empty list adds the model without any clips under its name.
        AddBeast(bundles, Beasts.Fox("snow_fox", coat: 0xD4DCEC, tips: 0x6088C8, Iris.Slate), []);

        // Mounts don't get a NearFade of their own, because they fade together with their riders.
        AddWithClips(bundles, Beasts.Deer(), Beasts.DeerFrame.Moves());
        AddWithClips(bundles, Carp.Make(), Carp.Moves);
        AddWithClips(bundles, Kart.Make(), Kart.Moves);
        AddWithClips(bundles, Finery.Wings(), Finery.WingMoves);
        bundles.AddItem("pouch", Props.Pouch);
        bundles.AddItem("stall", Props.Stall);
    }

    /// <summary>
    /// The fade ball comes from the first mesh only, so that mesh should be the one that covers the
    /// body.
    /// </summary>
    private static void AddBeast(CastBundles bundles, Creature beast, IEnumerable<Move> moves)
        => ModelComponents.AddNearFade(AddWithClips(bundles, beast, moves), beast.Meshes[0].Bounds);

    /// <summary>
    /// Clips are filed under the creature's name, so two creatures with the same name would share a
    /// folder.
    /// </summary>
    private static SceneObject AddWithClips(CastBundles bundles, Creature creature, IEnumerable<Move> moves)
    {
        var model = bundles.AddCreature(creature);
        bundles.AddClips(creature.Name, creature.Rig, moves);
        return model;
    }
}
