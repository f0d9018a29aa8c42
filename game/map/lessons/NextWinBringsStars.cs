namespace Velvet.HomeMap;

/// <summary>Who is sent to play for stars finds some there.</summary>
internal sealed class NextWinBringsStars : UserModelCondition
{
    protected override bool Holds(UserModel user) => AddStarBox.BringsStars(PlayerData.GetLevel());
}
