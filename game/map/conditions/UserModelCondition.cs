namespace Velvet.HomeMap;

/// <summary>Something that has to be true of a player. Without a player nothing is.</summary>
public class UserModelCondition : Component
{
    public bool IsSatisfy(UserModel? user) => user is not null && Holds(user);

    protected virtual bool Holds(UserModel user) => true;
}
