namespace MySkel;

/// <summary>A bone or a constraint: what works out a part of the pose, in its turn.</summary>
public interface IUpdatable
{
    void Update();
}
