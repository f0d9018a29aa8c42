/*
 * Adds num coins to the current user model under the given source, if there is a model.
 */
using Velvet.HomeMap;

namespace Velvet.Extras;

/// <summary>Gives coins.</summary>
public sealed class ProjectUserModelAddCashEvent : ProjectBaseEvent
{
    public int num;
    public TrackGotSource source;

    public override void Execute() => UserModel.Current?.AddCash(num, source);
}
