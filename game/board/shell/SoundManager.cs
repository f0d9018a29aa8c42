using System;

namespace gemRound;

/// <summary>The sounds and the music of the board, by name.</summary>
public static class SoundManager
{
    public static void PlayEffect(string clip, bool loop, float volume) => throw new NotImplementedException();
    public static void PlayBGM(string clip, bool loop, bool useFade, float volume) => throw new NotImplementedException();
    public static void StopBGM(bool useFade, float fadetime) => throw new NotImplementedException();
}
