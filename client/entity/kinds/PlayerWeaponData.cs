namespace Client.Entity;

/// <summary>The weapons that a player carries as models of their own.</summary>
[Pending("entity/kinds")]
public sealed partial class PlayerWeaponData
{
    public void PlayAlphaEffect(float alpha) { }

    public void SetMaxAlpha(float maxAlpha) { }

    public void PlayAddColorEffect(Color color) { }

    public void SetWeaponEffectActive(bool active) { }

    public void SetWeaponActive(CharacterInstance? playerInstance, bool active) { }
}
