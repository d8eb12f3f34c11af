using Sample.Characters;

namespace Tests;

public sealed class TownsfolkTests
{
    // The full and the simpler body of a person take their places from one list of bones.
    [Fact]
    public void FromAfarAPersonMovesOnTheSameBones()
        => Assert.All(Townsfolk.All, person => Assert.Equal(person.Meshes[0].BoneNames, person.Far!.BoneNames));
}
