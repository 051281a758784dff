// The tuning variables, with their ranges. data/VarsData.xml tells what they mean.
#include "core/SpeedDial.h"
#include "core/rules/Ranges.h"

namespace {

// Both ends belong to the range: 0 and 1 stay as they are, and 1.2 becomes 1. No usual is given
// here, so text that is no number becomes 0.
constexpr Range share{0, 1};
// Takes a single number. It has no separator, so "3,4" is read as one piece, which is no number
// and becomes 0.
constexpr Range speed{0, 20};
// The upper end is one hour: 4000 becomes 3600, and a time below zero becomes 0.
constexpr Range seconds{0, 3600};
// For what must not be negative: -3 becomes 0. Where the sign carries a direction, as with an
// offset, length has the same upper end and its mirror below.
constexpr Range amount{0, 10000};
// Text that is no number becomes 0 here too, which is the middle of this range and not its lower
// end.
constexpr Range length{-10000, 10000};
// List keeps the bounds and adds the comma and the count. Range::Limit holds each number by
// itself, so "12000,5" becomes "10000,5", but it doesn't look at the count: a lone "7" passes
// there, and NeedNumbers reports it.
constexpr Range pair = length.List(2);

// A list with a value for each kind of vehicle.
constexpr Range ForEachKind(double least, double most) {
    // The bounds are the same for each kind: with 0.1 to 20, "3,25,0,4" becomes "3,20,0.1,4". The
    // 4 is what NeedNumbers asks for at least, and it doesn't follow CarData::numVehicles by
    // itself. With a further vehicle it has to be raised here as well, or a list that is one short
    // would pass the check and ReadBaseTables would give that vehicle 0.
    return Range{least, most}.List(4);
}

// With both ends equal, whatever else is given becomes this value, text that is no number
// included. The comparison is exact, so a number that differs only in its last digit is replaced
// and reported too.
constexpr Range Exactly(double value) {
    return {value, value};
}

}  // namespace

// A name in this table does two jobs: Limiter takes the range for the variable's value from it,
// and NeedVariables reports the name if VarsData.xml lacks it. Adding a name therefore makes the
// variable required, and removing one leaves its value without limits. Give a name in one row
// only, since MakeTable keeps the first range and ignores later ones.
const Ranges::Table& Ranges::OfVariables() {
    // Built on the first call, and only once even if several threads make that call together.
    // MakeTable splits names at blanks, so where a row's names run over several literals, each but
    // the last must end in a blank; otherwise two names would join into one that no variable
    // bears.
    static const Table& table = *new Table(MakeTable({
        // The road and the camera
        {{4, 20000}, "road_num_segments"},
        {{1, 1000}, "road_realzstep"},
        {{1, 179}, "road_fov"},
        {{0.001, 100}, "road_width_multiplier road_global_scale road_texture_zscale vehicle_global_scale"},
        {{0, 20000}, "road_object_maxz road_billboard_maxz road_billboard_fade_range road_object_fade_range"},
        {{-90, 90}, "camera_angle_max camera_angle_min"},
        {share, "camera_angle_catchup"},
        {{-100, 100}, "normal_camera_zoffset turbo_camera_zoffset road_global_curve road_global_hill"},
        {length, "normal_camera_yoffset normal_horizon turbo_camera_yoffset road_global_abs_height"},
        {Exactly(SpeedDial::GetAngle(0)), "speedoMinAng"},  // as the dial is painted
        {Exactly(SpeedDial::GetAngle(SpeedDial::tunedNumber)), "speedoMaxAng"},
        {seconds, "camera_intro_time"},
        {ForEachKind(-90, 90), "screenTilt dashTilt"},
        {ForEachKind(0, 100), "screenTiltPower dashTiltPower"},

        // The road bike; speeds are segments a tick
        {ForEachKind(0.1, 20), "baseMaxSpeed"},
        {ForEachKind(0.0001, 100), "baseAccel baseMaxAccel baseDecel"},
        {ForEachKind(0.0001, 1), "baseAccelModifier"},
        {ForEachKind(0, 1), "baseTurnAccel baseTurboCharge baseStrength"},
        {ForEachKind(0, 20), "baseTurboMaxVel baseTurboAccel baseRoadPush baseEdgeZvelMultiplier"},
        {ForEachKind(0, 10000), "baseMaxTurnVel baseTurboMagnet edge_collide_width"},
        {speed, "maxSpeedUpgradeRange turboMaxVelUpgradeRange decelUpgradeRange coastDecel"},
        {share, "accelModifierUpgradeRange turnAccelUpgradeRange turboChargeUpgradeRange nitro_use_rate"},
        {amount,
         "accelUpgradeRange maxTurnVelUpgradeRange road_roadpush_scaler jumpYvelMax drafting_x_distance "
         "drafting_z_distance_max drafting_z_distance_min col_maxd col_outerzdist"},
        {{0.001, 1000}, "road_gravity col_xtoz"},
        {{1, 100}, "score_multiplier"},
        {{-1, -0.001}, "spinoff_zvel"},
        {seconds, "spinoff_time"},
        {{-100, 100}, "col_zoffset spin_returnvel spin_warningforce"},

        // Rivals and traffic
        {{1, 16}, "airacer_start_numz"},
        {{1, 4}, "airacer_start_numx"},
        {length,
         "airacer_start_odd_xoffset airacer_start_x0 airacer_start_x1 airacer_start_zoff AIgenZOffset0 "
         "AIgenZOffset1 AIminSpeedZOffset rubberband_maxDist rubberband_minDist airender_zoffset_max"},
        {speed,
         "airacer_topspeed_max airacer_topspeed_min airacer_zacc_max airacer_zacc_min "
         "airacer_random_spread_zvel nitro_accel rubberband_maxvel rubberband_minvel AIminSpeed"},
        {{0.1, 10}, "airacer_zvel_totaltime_modifier"},
        {seconds,
         "airacer_random_spread_change_time_1 airacer_random_spread_change_time_2 "
         "airacer_totaltime_spread_seconds rallystage_checkpoint_timeadder"},
        {amount, "airacer_dodge_maxx airacer_dodge_xacc AIminSpeedChangeArea"},
        {{-10, 10}, "airender_xoffset_mul airender_xoffset_mul_bike airender_zoffset_mul"},
        {{100, 1000000}, "rallystage_checkpoint_distance"},

        // Sparks
        {share, "sparkdv"},
        {amount, "sparktime0 sparktime1 sparkscale0 sparkscale1"},
        {length,
         "sparkgrav sparkx0 sparkx1 sparkxside sparkxv0 sparkxv1 sparky0 sparky1 sparkyv0 sparkyv1 sparkz0 "
         "sparkz1 sparkzv0 sparkzv1"},

        // The side view; speeds are pixels a second
        {share,
         "linear_damping angvel_slowdown bullet_resistance water_resistance "
         "parking_friction"},
        {seconds,
         "rock_timer1 rock_timer2 stalagtite_timer1 stalagtite_timer2 harnside_nitrotime_a "
         "harnside_nitrotime_acc harnside_nitrotime_vel ai_intital_boost_time"},
        {{-1, 1}, "rock_resistance ai_intital_boost_max uiCatchup_MaxS uiCatchup_MinusMaxS"},
        {{0, 100}, "stats_character_percent stats_upgrade_percent"},
        {{1, 10000}, "parking_carMaxHealth hydrant_delay"},
        {amount,
         "harnside_accel_a harnside_accel_b harnside_jumpvel_a harnside_jumpvel_b harnside_maxvel_a "
         "harnside_maxvel_b harnside_nitroaccel_a harnside_nitrospeed_a harnside_nitrospeed_b parking_accel "
         "parking_hitDamageMax parking_maxvel parking_steeraccel parking_steermaximpulse parking_steermaxvel "
         "stuntvalue_backloop stuntvalue_frontloop stuntvalue_frontwheelie stuntvalue_rearwheelie "
         "stuntvalue_upsidedown hydrant_time uiCatchup_MaxD uiCatchup_MinusMaxD"},
        {pair, "mineangforce"},
        {pair,
         "aerialpos0 aerialpos1 aerialpos2 aerialpos3 aerialpos4 aerialpos5 aerialpos6 aerialpos7 aerialpos8 "
         "aerialpos9 aerialpos10 aerialpos11 aerialpos12 aerialpos13 aerialpos14 aerialpos15"},
        {pair,
         "nitropos0 nitropos1 nitropos2 nitropos3 nitropos4 nitropos5 nitropos6 nitropos7 nitropos8 "
         "nitropos9 nitropos10 nitropos11 nitropos12 nitropos13 nitropos14 nitropos15"},
        {pair,
         "haddockpos0 haddockpos1 haddockpos2 haddockpos3 haddockpos4 haddockpos5 haddockpos6 haddockpos7"},
        {length,
         "gravity windforce mineforce rock_onscreendist stalagtite_onscreendist hydrant_force boostbomb_x0 "
         "boostbomb_x1 boostbomb_y0 boostbomb_y1 harnside_slam_maxheight harnside_slam_minheight "
         "harnside_slammaxvel harnside_slamxacc harnside_slamyacc extraaccel_tovel extratopspeed_tovel "
         "uiCatchup_DistOffset pradonTest_jump_angle"},

        // The road editor
        {amount,
         "roadgen_test_splineheight_density roadgen_test_splineheight_hilliness "
         "roadgen_test_splineheight_steepness"},
    }));
    // Nothing changes the map from here on, so the pointers that Ranges::Find hands out stay
    // valid.
    return table;
}

// These literals join into one text, so each but the last needs its blank at the end. The names
// have no range: Limiter leaves their values alone and NeedVariables doesn't ask for them. A
// variable that the game starts to read has to move from here into the table above to be required
// and limited.
const std::string_view Ranges::unreadVariables =
    "accelModifierUpgradeRange_Drag background_anglemax background_anglemin background_imagemax "
    "background_imagemin baseDraftPower baseDraftRange baseHillEffect baseJumpMultiplier boostMaxAccAdd "
    "boostMaxMultiplier boostMaxVelAdd boostMinAccAdd boostMinVelAdd boost_stat_multiplier_a "
    "boost_stat_multiplier_b camera_height_multiplier draftPowerUpgradeRange draftRangeUpgradeRange "
    "maxSpeedUpgradeRange_Drag nitro_blur_maxalpha nitro_blur_maxrgb parking_hitDamageMin player_pedal_acc "
    "player_pedal_decel_acc player_pedal_maxvel pradonTest_brake_a pradonTest_brake_b pradonTest_maxyvel "
    "pradonTest_torque_a pradonTest_torque_air_a pradonTest_torque_air_b pradonTest_torque_b "
    "roadPushUpgradeRange strengthUpgradeRange stunt_mintime_airtime stunt_mintime_upsidedown "
    "stunt_mintime_wheelie stuntvalue_airtime stuntvalue_perfectlanding turboAccelUpgradeRange "
    "turboMagnetUpgradeRange turna_yrot_tilt_scaler";
