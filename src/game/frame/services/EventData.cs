namespace BrassKey.Game.Frame.Services;

/// <summary>What was reported already. Events that are reported once bear the name of their flag.</summary>
public sealed class EventData
{
    public bool firstIncentive;

    public bool case_start_1;
    public bool case_end_1;
    public bool case_start_5;
    public bool case_end_5;
    public bool case_start_10;
    public bool case_end_10;
    public bool case_start_13;
    public bool case_end_13;
    public bool case_start_16;
    public bool case_end_16;
    public bool case_start_25;
    public bool case_end_25;
    public bool case_start_35;
    public bool case_end_35;
    public bool case_start_45;
    public bool case_end_45;
    public bool case_start_last;
    public bool case_end_last;

    public bool kd_user_step_ani;
    public bool kd_user_step_anifin;
    public bool kd_user_step_main;
    public bool kd_user_step_game_pre;
    public bool kd_user_step_game_1st;
    public bool kd_user_step_game_2nd;
    public bool kd_user_step_game_3th;

    /// <summary>How often a case was loaded, as far as anybody counts.</summary>
    public int playGameCount;
}
