/*
 * Writes the ids of the current user into the label on the same object, in the first frame and
 * again at each UIDChangeEvent until it is destroyed.
 */
using System.Globalization;

namespace Velvet.Developer;

/// <summary>Shows by which ids the player is known.</summary>
public sealed class UIDText : Component
{
    private const string Ids = "DevId:{0}\nFBId:{1}";

    private Label? uidText;

    public void UpdateText()
    {
        // Without a user or a label the text stays as it was.
        if (UserModel.Current is { } user && uidText != null) uidText.Text = string.Format(CultureInfo.InvariantCulture, Ids, user.devId, user.fbId);
    }

    protected override void OnCreate()
    {
        uidText = Get<Label>();
        EventManager.RegisterEvent(UserModel.UIDChangeEvent, UpdateText);
    }

    protected override void OnFirstFrame() => UpdateText();
    protected override void OnDestroyed() => EventManager.UnregisterEvent(UserModel.UIDChangeEvent, UpdateText);
}
