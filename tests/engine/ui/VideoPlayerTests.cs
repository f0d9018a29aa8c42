/*
 * Plays a folder of pictures as a film and checks how long it lasts and what is left of it. The
 * world is stepped by hand until the end is told, so the length is counted in steps. A path
 * without a film must end in the first step.
 */
using System.IO;

namespace Velvet.Tests;

public sealed class VideoPlayerTests
{
    public VideoPlayerTests() => World.Begin();

    [Fact]
    public void AFilmLastsAsLongAsItsPictures()
    {
        var folder = Directory.CreateTempSubdirectory("velvet-film-").FullName;
        for (var i = 0; i < 12; i++) File.WriteAllBytes(Path.Combine(folder, $"{i:00}.png"), Texture.White.ToPng());
        var steps = 0;
        var ended = false;
        Texture? first = null;
        VideoPlayer.PlayFullScreen("file://" + folder, () => ended = true);
        // The limit keeps a film that never ends from hanging the test.
        while (!ended && steps < 100)
        {
            World.Step();
            steps++;
            // The texture is kept from here because its picture is gone when the film is over.
            first ??= World.First<Picture>()?.Texture;
        }
        Assert.InRange(steps, 30, 33);
        // A picture that is over has given its memory back.
        Assert.NotEqual(Color32.White, first!.GetPixels()[0]);
        Assert.Null(World.First<VideoPlayer>());
    }

    [Fact]
    public void WhatIsNoFilmEndsAtOnce()
    {
        var ended = false;
        VideoPlayer.PlayFullScreen("/nowhere.mp4", () => ended = true);
        World.Step();
        Assert.True(ended);
    }
}
