/*
 * Builds a player's look from a number by splitting it into digits of different bases: two
 * genders, three bodies, three hairs and two heads give 2 * 3 * 3 * 2 = 36 looks, and 36 looks
 * like 0 again.
 */
using Client.Actor;
using static Client.Actor.EActorElementType;

namespace Watched;

/// <summary>Descriptions of the sample's players, by number: thirty-six that all differ.</summary>
public static class SampleLooks
{
    public static string GenderOf(int number) => number % 2 == 0 ? "female" : "male";

    public static ActorElementInfo Hair(int number, int style) => new() { meshName = $"{GenderOf(number)}_hair{style}", dynamicBone_type = 1 };

    public static CharacterResInfo Player(int number)
    {
        string gender = GenderOf(number);
        var look = new CharacterResInfo { actorBone = gender + "_characterbase", actorAnimator = "human", actorAnimationList = ["stand", "run", "hit"] };
        look.SetMeshElementInfo(EActorElement_Weapon, "sword");
        // For 23: odd is male, 23 / 2 % 3 + 1 gives body3, 23 / 6 % 3 + 1 hair1, 23 / 18 % 2 + 1
        // head2.
        look.SetMeshElementInfo(EActorElement_Body, $"{gender}_body{number / 2 % 3 + 1}", isDynamicBone: 1);
        look.SetActorElementInfo(EActorElement_Hair, Hair(number, number / 6 % 3 + 1));
        look.SetMeshElementInfo(EActorElement_Head, $"{gender}_head{number / 18 % 2 + 1}");
        return look;
    }
}
