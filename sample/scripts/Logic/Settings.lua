-- The player's settings. They are stored in the preferences and applied by the client, which first suggests values for the device.
local Settings = {}
local MUSIC = 0.8 -- quieter than voices and fights
local looks = { "grading_warm", "grading_ink" }

function Settings.Init()
  SystemSettingManager.SetMusicVolume(MUSIC)

  function CallMethodFromCS.GetColorGrading(index) return looks[index] or "" end
  function CallMethodFromCS.GetDefaultBloom() return "bloom_default" end

  function CallMethodFromCS.SystemSettingInitGraphic(grading, resolution, anti, outline_anti, fx, depth, bloom, motion, outline)
    SystemSettingManager.SetCameraColor(PrefsManager.ReadIntLocalDatabase("grading", grading, false))
    SystemSettingManager.EnableAnti(PrefsManager.ReadLocalDatabase("anti", anti))
    SystemSettingManager.SetBloom(PrefsManager.ReadLocalDatabase("bloom", bloom))
    SystemSettingManager.SetMotionBlur(motion)
  end

  function CallMethodFromCS.SystemSettingInitFixed(level, most, now, least) SystemSettingManager.SetPlayerCount(now) end
end

return Settings
