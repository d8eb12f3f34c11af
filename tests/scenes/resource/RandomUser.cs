/*
 * Simulates a game that keeps borrowing assets and giving them back. Step decides between Take and
 * LetGo; Take picks a kind and asks its manager, whose callback passes the result to Keep. Keep
 * records it as Held, with the assets it consists of and the action that returns it. Look searches
 * those assets for one that has died although its holder has not let go. The caller runs Step and
 * Look by turns and LetGoAll at the end.
 */
using System.Numerics;
using Client.Resource;
using Engine;
using Engine.Audio;
using Engine.Rendering;
using Engine.UI;
using Sample.Theme;
using Solen.Common.Resource;

namespace Watched.Resource;

/// <summary>
/// Takes things of every kind from the caches and gives them back at random, as a busy game would, and notices when something
/// disappears that is still in use.
/// </summary>
internal sealed class RandomUser(Transform world, Transform shelf, Transform desk)
{
    private sealed record Held(string What, List<Asset> Parts, Action LetGo);

    private const int Most = 40;
    private const int ShelfWidth = 12;

    private static readonly string[] s_icons = ["sword", "gourd", "scroll", "coin", "lotus", "jade", "flame", "pouch", "mountain"];
    private static readonly string[] s_effects = ["petals", "fireflies", "fountain"];
    private static readonly string[] s_templates = ["tree", "rock"];
    private static readonly string[] s_materials = ["lacquer", "celadon"];
    private static readonly string[] s_panels = ["letter", "bag", "altar"];
    private static readonly string[] s_sounds = ["bell", "wood"];

    /// <summary>
    /// The fixed seed repeats the same series of numbers in each run. Callbacks draw from it too,
    /// so the order in which loads finish affects what follows.
    /// </summary>
    private readonly Random _random = new(5);
    private readonly List<Held> _held = [];
    private readonly HashSet<string> _openPanels = [];
    private readonly bool[] _shelfTaken = new bool[ShelfWidth];

    public int HeldCount => _held.Count;

    public int Asked { get; private set; }

    public int Answered { get; private set; }

    /// <summary>Requests that came to nothing, because memory was given back in the frame between loading and handing out.</summary>
    public int Missed { get; private set; }

    private string Any(string[] of) => of[_random.Next(of.Length)];

    public void Step()
    {
        // The more is held, the likelier a return: with 10 held, 30 of 40 draws take something.
        // With none held the test is always true, so the list is not indexed while empty; from 40
        // on something is always given back.
        if (_random.Next(Most) >= _held.Count)
            Take();
        else
            LetGo(_held[_random.Next(_held.Count)]);
    }

    /// <summary>Answers what has disappeared from something in use since the last look; null when all is well.</summary>
    public string? Look()
    {
        foreach (var held in _held)
            if (held.Parts.Find(part => !part.IsAlive()) is { } lost)
            {
                // Removing the lost part makes sure it is reported once. Each call reports one
                // loss at most, and further ones wait for the next call.
                held.Parts.Remove(lost);
                return $"{held.What} lost {lost} while it was in use";
            }
        return null;
    }

    public void LetGoAll()
    {
        while (_held.Count > 0)
            LetGo(_held[^1]);
    }

    private void LetGo(Held held)
    {
        // Taken off the list before the action destroys anything, so Look does not mistake a
        // proper return for a loss. Held compares by value, but each has its own Parts list, so
        // the right entry is found.
        _held.Remove(held);
        held.LetGo();
    }

    private void Take()
    {
        // Counts each attempt, also one for a panel that is already open and so leads to no
        // request.
        Asked++;
        switch (_random.Next(7))
        {
            case 0: TakeTemplate(Any(s_templates)); break;
            case 1: TakeEffect(Any(s_effects)); break;
            case 2: TakeMaterial(Any(s_materials)); break;
            case 3: TakePanel(Any(s_panels)); break;
            case 4: TakeSound(Any(s_sounds)); break;
            case 5: TakeTexture("icon/" + Any(s_icons)); break;
            default: LookAtIcon(Any(s_icons)); break;
        }
    }

    /// <summary>True when the thing came; it is watched from now on.</summary>
    private bool Keep(string what, EngineObject? thing, Action letGo)
    {
        // Counts each answer, empty ones included, so Missed is a part of Answered. After false
        // the caller must not use the thing.
        Answered++;
        if (!thing.IsAlive())
        {
            Missed++;
            return false;
        }
        _held.Add(new Held(what, PartsOf(thing), letGo));
        return true;
    }

    /// <summary>
    /// A plain asset is its own single part. For an object the meshes, materials, textures,
    /// shaders, sprites and fonts in its tree are collected as they are at this moment; what is
    /// assigned later is not watched.
    /// </summary>
    private static List<Asset> PartsOf(EngineObject thing)
    {
        if (thing is not SceneObject tree)
            return [(Asset)thing];
        var parts = new List<Asset?>();
        foreach (var renderer in tree.GetComponentsInChildren<Renderer>(true))
        {
            parts.Add((renderer as MeshRenderer)?.Mesh);
            foreach (var material in renderer.SharedMaterials)
                parts.AddRange([material, material?.MainTexture, material?.Shader]);
        }
        foreach (var image in tree.GetComponentsInChildren<Image>(true))
            parts.AddRange([image.Sprite, image.Sprite?.Texture]);
        foreach (var label in tree.GetComponentsInChildren<Label>(true))
            parts.Add(label.Font);
        // OfType also drops the nulls that missing meshes, sprites or textures leave in the list.
        return [.. parts.OfType<Asset>()];
    }

    private void Place(SceneObject thing, float scale = 1)
    {
        thing.Transform.SetParent(world, false);
        // Spreads things over x from -12 to 4 and z from -4 to 12 at height 0; callers that want
        // them higher add to the position afterwards.
        thing.Transform.LocalPosition = new Vector3(_random.NextSingle() * 16 - 12, 0, _random.NextSingle() * 16 - 4);
        thing.Transform.LocalScale = new Vector3(scale);
    }

    private void TakeTemplate(string name) => PrefabResManager.GetInstance().LoadRes("", name, (_, thing) =>
    {
        // One return in three, on average, asks for the object to be destroyed instead of kept, so
        // both ways through the cache are used.
        if (!Keep(name, thing, () => PrefabResManager.GetInstance().AddCache("", name, thing, destroy: _random.Next(3) == 0)))
            return false;
        Place(thing!, 0.3f + _random.NextSingle() * 0.4f);
        return true;
    }, EAssetType.EAsset_Prefab);

    private void TakeEffect(string name) => FxResManager.GetInstance().LoadRes(name, (_, effect) =>
    {
        if (!Keep(name, effect, () => FxResManager.GetInstance().AddCache(name, effect)))
            return false;
        Place(effect!);
        effect!.Transform.LocalPosition += new Vector3(0, name == "fountain" ? 0 : 2, 0);
        return true;
    });

    private void TakeMaterial(string name) => MatResManager.GetInstance().LoadRes("", name, (_, material) =>
    {
        // Made before Keep because the action that gives the material back has to destroy this
        // ball; if no material came, the ball goes at once.
        var ball = new SceneObject(name);
        if (!Keep(name, material, () =>
        {
            ball.DestroyNow();
            MatResManager.GetInstance().RemoveMatResRef(name, material);
        }))
        {
            ball.DestroyNow();
            return false;
        }
        var renderer = ball.AddComponent<MeshRenderer>();
        renderer.Mesh = MeshShapes.UnitSphere;
        renderer.SharedMaterial = material;
        Place(ball, 1.2f);
        ball.Transform.LocalPosition += new Vector3(0, 0.6f, 0);
        return true;
    }, EAssetType.EAsset_Mat);

    private void TakePanel(string name)
    {
        // Add answers false for a name already in the set, so a panel that is open or still
        // loading is not asked for twice.
        if (!_openPanels.Add(name))
            return;
        UIResManager.GetInstance().LoadUIPanel(name, (_, panel) =>
        {
            if (!Keep(name, panel, () =>
            {
                panel!.DestroyNow();
                UIResManager.GetInstance().DestroyPrefab(name);
                _openPanels.Remove(name);
            }))
                return;
            // The position in s_panels decides the place on the desk, so the panels stand side by
            // side at 20, 284 and 548.
            panel!.Transform.SetParent(desk, false);
            ((RectTransform)panel.Transform).AnchoredPosition = new Vector2(20 + Array.IndexOf(s_panels, name) * 264, 0);
            panel.SetActive(true);
        });
    }

    private void TakeTexture(string key) => UIResManager.GetInstance().LoadTexture(key, (_, texture) =>
    {
        // Finds the first free place, or -1 when all twelve are taken. Place 2 lies at 20 + 2 × 60
        // = 140. With -1 the picture is made at place 0 but stays hidden: the texture is still
        // held and watched.
        int place = Array.IndexOf(_shelfTaken, false);
        var picture = ThemeControls.Box(shelf, key, 20 + Math.Max(place, 0) * 60, 0, 48, 48);
        if (!Keep(key, texture, () =>
        {
            picture.Owner.DestroyNow();
            UIResManager.GetInstance().RemoveRawImageResRef(key);
            if (place >= 0)
                _shelfTaken[place] = false;
        }))
            return;
        if (place >= 0)
            _shelfTaken[place] = true;
        picture.Owner.AddComponent<RawImage>().Texture = texture;
        picture.Owner.SetActive(place >= 0);
    });

    // Whoever asks for an icon copies it at once; it goes by itself.
    private void LookAtIcon(string name) => UIResManager.GetInstance().LoadIcon(name, (icon, _) =>
    {
        // Counted here because Keep is not involved: nothing is held, so there is nothing to watch
        // or return.
        Answered++;
        if (!icon.IsAlive())
            Missed++;
    });

    private void TakeSound(string name) => AudioResManager.GetInstance().LoadRes(name, (_, clip) =>
    {
        // The player exists so that the clip is really in use. It is destroyed before the
        // reference is given back, so no source still holds the clip by then.
        var player = new SceneObject(name, world);
        if (!Keep(name, clip, () =>
        {
            player.DestroyNow();
            AudioResManager.GetInstance().RemoveAudioResRef(name);
        }))
            return;
        var source = player.AddComponent<AudioSource>();
        source.Clip = clip;
        source.Volume = 0.3f;
        source.Play();
    });
}
