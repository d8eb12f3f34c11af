namespace Client.UI;

/// <summary>The sounds that a widget can play.</summary>
public enum UIAudioType
{
    None = 0,
    close_btn = 1,
    click_btn = 2,
    switch_btn = 3,
    entrance_btn = 4,
    equip_btn = 5,
    choose_btn = 6,
    tap_btn = 7,
    login_btn = 8,
    check_btn = 9,
    change_btn = 10,
    cross_btn = 11,
}
