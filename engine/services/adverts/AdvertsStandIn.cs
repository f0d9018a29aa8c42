using System;

namespace VelvetEngine;

/// <summary>House adverts for the network with an object for each advert.</summary>
public sealed class AdvertsStandIn : StandIn, IAdverts
{
    public bool IsMuted { get; set; }
    public float Volume { get; set; } = 1;

    /// <summary>The player leaves every advert before its end.</summary>
    public bool ClosesEarly { get; set; }

    public event Action<bool>? ProgramStateChanged;

    public void Start(Action started)
    {
        if (Mood != StandInMood.NotReady) Later(started);
    }

    /// <summary>Passes on that the program came to the front or left it.</summary>
    public void TellProgramState(bool isInFront) => ProgramStateChanged?.Invoke(isInFront);

    public void Load(AdvertFormat format, string unitId, Action<IAdvert?, string?> loaded) => Later(() =>
    {
        if (LoadFault is { } fault) loaded(null, fault);
        else loaded(new HouseAdvert(this, format), null);
    });

    public IAdvertView NewView(AdvertFormat format, string unitId, AdvertPlace place) => new HouseView(this, format, place);

    internal void AnswerLater(Action answer) => Later(answer);
    internal string? Fault => LoadFault;
}

internal sealed class HouseAdvert(AdvertsStandIn network, AdvertFormat format) : IAdvert
{
    public event Action? Opened;
    public event Action? Closed;
    public event Action<string>? FailedToOpen;
    public event Action? Impression;
    public event Action? Clicked;
    public event Action<AdvertRevenue>? Paid;

    public bool CanShow { get; private set; } = true;
    public string Response => $"house advert, {format}";

    public void Show(Action<AdvertReward>? rewarded = null)
    {
        var isSpent = !CanShow;
        CanShow = false;
        network.AnswerLater(() =>
        {
            if (isSpent || network.Mood == StandInMood.DisplayError)
            {
                FailedToOpen?.Invoke(isSpent ? "It has been shown before" : "It cannot be shown");
                return;
            }
            Opened?.Invoke();
            Impression?.Invoke();
            Paid?.Invoke(AdvertShow.Revenue);
            AdvertShow.Run(format, network.ClosesEarly, () => Clicked?.Invoke(), watched =>
            {
                if (watched) rewarded?.Invoke(new("reward", 1));
                Closed?.Invoke();
            });
        });
    }

    public void Destroy() => CanShow = false;
}
