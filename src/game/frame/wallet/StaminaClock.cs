namespace BrassKey.Game.Frame.Wallet;

/// <summary>Shows how long the next point of stamina takes, while one is on its way.</summary>
/// <param name="frame">Holds the clock.</param>
/// <param name="write">Writes minutes and seconds.</param>
internal sealed class StaminaClock(SceneObject frame, Action<string> write)
{
    public void Run()
    {
        frame.Active = PropertyManager.PropertySaveData.showTimmer;
        PropertyManager.AddApCallBack(Show);
    }

    public void Stop() => PropertyManager.RemoveApCallBack(Show);

    private void Show(TimeSpan left)
    {
        frame.Active = PropertyManager.PropertySaveData.showTimmer;
        if (frame.Active) write(Utils.ToStringFormat(left, Common.DT_FORMAT_MINUTE));
    }
}
