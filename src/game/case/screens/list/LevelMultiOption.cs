namespace BrassKey.Game.Case.Screens.List;

/// <summary>The card of a murder case.</summary>
public sealed class LevelMultiOption : LevelOption
{
    private const float MAX_SIZE = 410;

    /// <summary>The case's number.</summary>
    [Authored] public Label lvLabelText { get; set; } = null!;

    /// <summary>What lies behind the picture; each case has its own.</summary>
    [Authored] public Image maskImg { get; set; } = null!;

    /// <summary>The cover of a waiting case, in the case's colour.</summary>
    [Authored] public Image waitImg { get; set; } = null!;

    public void Init(Sprite? bgSp, LevelConfigAssetData data, LevelListData saveData)
    {
        Init(data, saveData);
        maskImg.Sprite = bgSp;
        lvLabelText.Text = (saveData.index_display + 1).ToString("00", CultureInfo.CurrentCulture);
    }

    public override void RefreshData(LevelListData saveData)
    {
        base.RefreshData(saveData);
        ShowPicture(saveData.status != LevelStatus.@lock, MAX_SIZE);
        var colours = Common.MURDER_COLS;
        waitImg.Color = Rgba.Parse(colours[saveData.index_display % colours.Count]);
    }

    protected override float SizeToFit(Sprite stamp) => stamp.Size.X;
}
