/*
 * Looks up an animation's clip name in a table that Init fills; before that, or for unlisted
 * names, PlayAnimSound does nothing.
 */
namespace Velvet.Ui;

/// <summary>Which animations of the map are heard.</summary>
public sealed class AnimSoundConfig : Singleton<AnimSoundConfig>
{
    private readonly Dictionary<string, string> data = [];

    public void Init()
    {
        // Without this, a repeated call would keep stale rows.
        data.Clear();
        ConfigTable.Read("AnimSoundConfig", "AnimSoundConfig::Init: Config", (animation, row) => data[animation] = row.GetString("audioClipName", ""));
    }

    public void PlayAnimSound(string animName)
    {
        if (data.TryGetValue(animName, out var clip)) SoundManager_N.Instance?.PlaySound(clip);
    }
}
