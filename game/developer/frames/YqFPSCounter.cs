using Velvet.Developer;
using Velvet.Measuring;

namespace Yq;

/// <summary>Writes the frame rate into the log of the services, while that is on.</summary>
public sealed class FPSCounter : SingletonStagehandBehaviour<FPSCounter>
{
    public FrameWindow Frames { get; } = new();

    protected override void OnFrame()
    {
        if (Frames.Look()) Logger.Info(Frames.Text);
    }
}
