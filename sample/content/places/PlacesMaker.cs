/*
 * Builds the places with one shared PlaceKit, whose assets go into a common bundle, and then
 * writes the template of each place into a bundle of its own.
 */
using Engine.Assets;
using Tools.Builder;

namespace Sample.Content.Places;

/// <summary>Creates each place as "prefab/normal/place_NAME", and its lamps as a separate template.</summary>
public sealed class PlacesMaker : IContentMaker
{
    public IEnumerable<string> Sources => ["../world"];

    public void Make(PackageDraft package)
    {
        var kit = new PlaceKit(package.Bundle("prefab/mat/places.bundle"));
        foreach (Place place in (Place[])[new TrainingGround(kit), new Town(kit), new Field(kit)])
        {
            // Build fills both templates, so it must run before they are added.
            place.Build();
            BundleWriter bundle = package.Bundle($"prefab/normal/place_{place.Name}.bundle");
            bundle.Add(place.Template);
            bundle.Add(place.Lamps);
            package.Bundle($"prefab/ui/texture/map_{place.Name}.bundle").Add(place.PaintMap());
        }

        var hills = new HomelandHills(kit);
        hills.Build();
        package.Bundle($"prefab/normal/{hills.Name}.bundle").Add(hills.Template);
    }
}
