/*
 * Logs whether a popup's resources came and which deep link was received; on creation it becomes
 * the static instance, in place of any earlier one.
 */
namespace Velvet.Developer;

/// <summary>Writes down what a service for campaigns answers.</summary>
public sealed class IGAWorks_Manager : Component
{
    public static IGAWorks_Manager instance { get; private set; } = null!;

    public void mOnRequestPopupResource(bool isSuccess) => Log.Info($"mOnRequestPopupResource :::::::::::: {isSuccess}");
    public void mOnReceiveDeferredLink(string deeplink) => Log.Info($"mOnReceiveDeferredLink deeplink: {deeplink}");

    protected override void OnCreate() => instance = this;
}
