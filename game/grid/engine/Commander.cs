namespace Velvet.GridCore;

/// <summary>Runs commands until they are done, and keeps cells closed that are still being cleared.</summary>
public sealed class Commander(Engine engine)
{
    /// <summary>No command should take this many seconds: whoever waits for something that never comes is named in the log.</summary>
    private const float Suspicious = 20;

    private readonly Dictionary<CellModel, float> delayRecvTimes = [];
    private readonly List<CellModel> delayRecvCells = [];

    /// <summary>Falling pieces move before anything else does.</summary>
    private readonly List<BaseCommand> moveElemCmds = [];
    private readonly List<BaseCommand> otherCmds = [];
    private readonly List<BaseCommand> delayStartCmds = [];

    public bool isEmpty => moveElemCmds.Count + otherCmds.Count + delayRecvCells.Count == 0;

    /// <summary>Starts a command at once, after a delay, or at the end of the next tick.</summary>
    public void AddCommand(BaseCommand cmd, float delay = 0, bool delayStart = false)
    {
        cmd.StartDelay = delay;
        var commands = cmd is MoveElementCmd ? moveElemCmds : otherCmds;
        commands.Add(cmd);
        if (delay > 0) return;
        if (delayStart) delayStartCmds.Add(cmd);
        else if (!Begin(cmd)) commands.Remove(cmd);
    }

    public void Update(float deltaTime)
    {
        Tick(moveElemCmds, deltaTime);
        Tick(otherCmds, deltaTime);
        StartDelayed();
        OpenCells(deltaTime);
    }

    /// <summary>Keeps a cell closed for at least this many seconds more.</summary>
    public void SetCellRecvDelayTime(CellModel cell, float delayTime)
    {
        if (!delayRecvTimes.TryGetValue(cell, out var time)) delayRecvCells.Add(cell);
        else if (time >= delayTime) return;
        delayRecvTimes[cell] = delayTime;
    }

    /// <summary>What commands add meanwhile waits for the next tick.</summary>
    private static void Tick(List<BaseCommand> commands, float deltaTime)
    {
        var count = commands.Count;
        var left = 0;
        for (var i = 0; i < count; i++)
        {
            var command = commands[i];
            if (!IsDoneAfter(command, deltaTime)) commands[left++] = command;
        }
        if (left < count) commands.RemoveRange(left, count - left);
    }

    private static bool IsDoneAfter(BaseCommand command, float deltaTime)
    {
        if (command.StartDelay > 0)
        {
            command.StartDelay -= deltaTime;
            return command.StartDelay <= 0 && !Begin(command);
        }
        var wasYoung = command.Age < Suspicious;
        command.Age += deltaTime;
        if (wasYoung && command.Age >= Suspicious)
            JxDebug.LogError($"Commander: {command.GetType().Name} has been running for {Suspicious} seconds.");
        try
        {
            command.Update(deltaTime);
        }
        catch (Exception error)
        {
            Log.Exception(error);
            Abandon(command);
            return true;
        }
        return command.isDone;
    }

    /// <summary>False when it failed, and has ended with that.</summary>
    private static bool Begin(BaseCommand command)
    {
        try
        {
            command.Start();
            return true;
        }
        catch (Exception error)
        {
            Log.Exception(error);
            Abandon(command);
            return false;
        }
    }

    /// <summary>What one command cannot show must not hold the whole board: it ends, and whoever waits for it goes on.</summary>
    private static void Abandon(BaseCommand command)
    {
        try
        {
            command.Abandon();
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }

    private void StartDelayed()
    {
        var count = delayStartCmds.Count;
        for (var i = 0; i < count; i++) Begin(delayStartCmds[i]);
        delayStartCmds.RemoveRange(0, count);
    }

    private void OpenCells(float deltaTime)
    {
        for (var i = delayRecvCells.Count - 1; i >= 0; i--)
        {
            var cell = delayRecvCells[i];
            var rest = delayRecvTimes[cell] - deltaTime;
            if (rest > 0)
            {
                delayRecvTimes[cell] = rest;
                continue;
            }
            delayRecvCells.RemoveAt(i);
            delayRecvTimes.Remove(cell);
            engine.SetCellAllowReceive(cell);
        }
    }
}
