using System;
using System.Diagnostics;
using System.IO;
using System.Linq;
using Xunit;

namespace Velvet.Tests;

/// <summary>Starts the real program and looks at what it leaves behind.</summary>
public sealed class ProgramTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("velvet-journey-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void ARecordedWalkThroughTheGalleryEndsTheSame()
    {
        var (input, record) = (Path.Combine(folder, "input.txt"), Path.Combine(folder, "record.txt"));
        File.WriteAllLines(input, Enumerable.Range(0, 12).Select(i => $"{30 + i * 25} click {150 + i * 311 % 800} {300 + i * 577 % 1500}"));
        var options = $"--scene gallery --seed 5 --quit-after 6 --speed 4 --no-sound --clock 2026-12-24T10:00 --data {folder}/data";

        var first = Run($"{options}1 --input {input} --record {record}");
        var second = Run($"{options}2 --input {record}");
        Assert.Contains("State after 360 steps", first.Output);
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

    private static (int Code, string Output, string Errors) Run(string options)
    {
        using var process = Process.Start(new ProcessStartInfo("dotnet", $"{Path.Combine(AppContext.BaseDirectory, "VelvetParade.dll")} {options}")
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        var errors = process.StandardError.ReadToEndAsync();
        var output = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return (process.ExitCode, output, errors.Result);
    }
}
