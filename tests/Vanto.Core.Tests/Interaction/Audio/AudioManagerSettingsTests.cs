/*
 * Checks that AudioManager.OnAppLoaded follows the game's own settings, then the defaults, and
 * creates a listener when neither is packaged; each case packages its settings before that call.
 */
using VantoAudio;

namespace Tests.Sounds;

public sealed class AudioManagerSettingsTests : GameTest
{
    [Theory]
    [InlineData(null, null, true)]
    [InlineData(null, false, false)]
    [InlineData(true, false, true)]
    [InlineData(false, true, false)]
    public void The_games_own_settings_come_before_the_defaults_in_giving_the_manager_a_listener(bool? own, bool? standard, bool hasOne)
    {
        Package("VantoAudio/AudioManagerSettings", own);
        Package("VantoAudio/DefaultAudioManagerSettings", standard);

        AudioManager.OnAppLoaded();

        Assert.Equal(hasOne, World.FindFirst<SoundListener>() is not null);
    }

    /// <summary>
    /// Null leaves the path empty, which is different from packaged settings that say false.
    /// </summary>
    private static void Package(string path, bool? wantsListener)
    {
        if (wantsListener is { } wish) MemoryContent.Packaged.Add(path, new AudioManagerSettings { m_ShouldCreateAudioListener = wish });
    }
}
