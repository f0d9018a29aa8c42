namespace VelvetEngine;

/// <summary>Asks the player whether adverts may be personal. It always answers, since the start of the game waits for it.</summary>
public interface IConsent
{
    bool MayRequestAdverts { get; }

    /// <summary>Brings the service up to date; answers with an error or none.</summary>
    void Update(Action<string?> done);

    /// <summary>Shows its form when the player still has to decide; answers with an error or none.</summary>
    void ShowFormIfRequired(Action<string?> done);
}

public sealed class ConsentStandIn : StandIn, IConsent
{
    private const string Key = "consent_stand_in";

    /// <summary>The player has to decide first. Offline nobody collects anything, so usually there is nothing to ask.</summary>
    public bool IsRequired { get; set; }

    public bool MayRequestAdverts => Mood == StandInMood.Ready && (!IsRequired || Preferences.GetInt(Key) == 1);

    public void Update(Action<string?> done) => Later(() => done(LoadFault));

    public void ShowFormIfRequired(Action<string?> done)
    {
        if (Mood == StandInMood.DisplayError) Later(() => done("The form cannot be shown"));
        else if (!IsRequired || Preferences.Has(Key)) Later(() => done(null));
        else if (Platform.Stage is { } stage) stage.AskForConsent(agreed => Decide(agreed, done));
        else Later(() => Decide(true, done));
    }

    /// <summary>Keeps the player's answer, which is asked for once.</summary>
    public static void Remember(bool agreed) => Preferences.SetInt(Key, agreed ? 1 : 0);

    private static void Decide(bool agreed, Action<string?> done)
    {
        Remember(agreed);
        done(null);
    }
}
