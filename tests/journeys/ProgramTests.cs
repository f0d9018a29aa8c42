using System;
using System.Diagnostics;
using System.IO;
using System.Runtime.CompilerServices;
using Xunit;

namespace Velvet.Tests;

/// <summary>Starts the real program and looks at what it leaves behind.</summary>
public sealed class ProgramTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("velvet-journey-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void AWalkThroughTheGalleryIsRecordedAndEndsTheSame()
    {
        var record = Path.Combine(folder, "record.txt");
        var options = "--quit-after 19 --speed 6 --no-sound --window 270x480";

        var first = Run($"{options} --input {Beside("gallery.txt")} --record {record} --data {folder}/first");
        var second = Run($"{options} --input {record} --data {folder}/second");
        Assert.Contains("State after 1140 steps", first.Output);
        Assert.Equal(first.Output, second.Output);
    }

    [Fact]
    public void PicturesAreTakenAtTheAskedTimesInTheSizeOfTheWindow()
    {
        Run($"--scene crowd --window 640x480 --shots {folder} --at 0.5,1 --quit-after 1.1 --no-sound");
        foreach (var name in new[] { "00.50.png", "01.00.png" })
        {
            var head = File.ReadAllBytes(Path.Combine(folder, name)).AsSpan(16, 8);
            Assert.Equal([0, 0, 2, 128, 0, 0, 1, 224], head.ToArray());
        }
    }

    [Theory]
    [InlineData("--nonsense", 2, "--scene NAME")]
    [InlineData("--window 5", 2, "--window does not understand \"5\"")]
    [InlineData("--seed", 2, "--seed needs a value")]
    [InlineData("--scene nowhere", 1, "There are: gallery")]
    [InlineData("--input nowhere.txt", 1, "nowhere.txt")]
    [InlineData("--input VelvetParade.dll", 1, "Line 1 of the recording")]
    [InlineData("--record nowhere/input.txt", 1, "nowhere/input.txt")]
    public void WhatCannotBeStartedIsSaid(string options, int code, string message)
    {
        var run = Run(options);
        Assert.Equal(code, run.Code);
        Assert.Contains(message, run.Errors);
    }

    [Fact]
    public void AProgramThatIsToldToEndClosesItsWindowProperly()
    {
        using var process = Start($"--scene crowd --seed 1 --no-sound --shots {folder} --at 0.1");
        Assert.EndsWith("00.10.png", process.StandardOutput.ReadLine());
        Process.Start("kill", $"-TERM {process.Id}").WaitForExit();
        Assert.StartsWith("State after", process.StandardOutput.ReadToEnd());
        process.WaitForExit();
        Assert.Equal(0, process.ExitCode);
    }

    private static string Beside(string file, [CallerFilePath] string source = "") => Path.Combine(Path.GetDirectoryName(source)!, file);

    private static Process Start(string options) => Process.Start(new ProcessStartInfo("dotnet", $"{Path.Combine(AppContext.BaseDirectory, "VelvetParade.dll")} {options}")
    {
        RedirectStandardOutput = true,
        RedirectStandardError = true,
    })!;

    private static (int Code, string Output, string Errors) Run(string options)
    {
        using var process = Start(options);
        var errors = process.StandardError.ReadToEndAsync();
        var output = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return (process.ExitCode, output, errors.Result);
    }
}
