#pragma once

namespace game::support {

// Smooths the noisy measurements of one value.
class KalmanFilter {
public:
    // In the usual notation: Q, R, F and H.
    KalmanFilter(double measurementNoise, double environmentNoise, double realValueToPrevValueFactor,
                 double measuredValueToRealValueFactor)
        : _q(measurementNoise),
          _r(environmentNoise),
          _f(realValueToPrevValueFactor),
          _h(measuredValueToRealValueFactor) {}

    // The estimate.
    double State = 0;

    void SetState(double state, double covariance) {
        State = state;
        _covariance = covariance;
    }
    void Correct(double data) {
        double predictedState = _f * State;
        double predictedCovariance = _f * (_f * _covariance) + _q;
        double gain = _h * predictedCovariance / (_r + _h * (_h * predictedCovariance));
        State = predictedState + gain * (data - predictedState * _h);
        _covariance = predictedCovariance * (1 - _h * gain);
    }

private:
    const double _q, _r, _f, _h;
    double _covariance = 0;
};

}  // namespace game::support
